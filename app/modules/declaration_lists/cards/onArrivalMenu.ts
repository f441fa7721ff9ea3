import type { RefObject } from 'react';
import type { View } from 'react-native';
import { openGroupForm, storedForm } from '@/app/modules/saved_forms';
import { onDeleteArrival } from '@/services/records/deletions';
import { isAtCounter } from '@/services/session/counter';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import type { CardMenuRow } from '@/shared/domain/menus';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { isOneOf } from '@/shared/domain/statuses/statuses';
import { openRoute, type RouteOpener } from '@/shared/routes';
import { shareView } from '@/shared/ui/pictures/shareView';

/** A new declaration of the same traveller, who may have another passport by now and has the earlier declaration before them. */
const copyOf = (row: ArrivalMovement) => ({
  ...storedForm(row),
  is_copy: true,
  selectedProfileKey: row.profile_key || row.groupLeader?.key,
  isFurther: true,
});

/** Carries out an action from the menu of a declaration. `card` is the part of the screen that is shared as a picture. */
export function onArrivalMenu({ key }: Pick<CardMenuRow, 'key'>, row: ArrivalMovement, navigation: RouteOpener, card?: RefObject<View | null>): void {
  const isGroup = isOneOf(row.type, E_FORM_TYPE.GROUP);
  const stored = storedForm(row);
  switch (key) {
    case 'DELETE':
      return onDeleteArrival(row);
    case 'COPY_FOR_NEW_PROFILE': {
      const copy = { is_copy: true, formKey: stored.formKey };
      if (isAtCounter()) return openRoute(navigation, 'MRZ', { ...copy, toRoute: 'NEW_PROFILE' });
      return openRoute(navigation, 'SELECT_PROFILE', copy);
    }
    case 'COPY':
      // The form of a group can't copy: it would change the declaration itself.
      return isGroup ? undefined : openRoute(navigation, 'APPLY_ARRIVAL_FORM', copyOf(row));
    case 'EDIT':
      return isGroup ? openGroupForm(row, navigation) : openRoute(navigation, 'APPLY_ARRIVAL_FORM', { ...stored, is_copy: false });
    case 'SHARE':
      if (card) void shareView(card, 'Orvanta');
  }
}
