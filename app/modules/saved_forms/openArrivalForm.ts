import { unlessGroupsAreOff } from '@/services/session/gate';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { isOneOf } from '@/shared/domain/statuses/statuses';
import { openRoute, type RouteOpener } from '@/shared/routes';

/** The parameters with which a form finds a stored declaration. */
export const storedForm = ({ key, headerKey, visa_key }: ArrivalMovement) => ({ formKey: headerKey || key, visaKey: visa_key });

export const openGroupForm = (row: ArrivalMovement, navigation: RouteOpener): void =>
  unlessGroupsAreOff(() => openRoute(navigation, 'APPLY_GROUP_ARRIVAL', storedForm(row)));

/** Opens the form of a stored declaration, of a traveller or of a group. */
export function openArrivalForm(row: ArrivalMovement, navigation: RouteOpener): void {
  if (isOneOf(row.type, E_FORM_TYPE.GROUP)) openGroupForm(row, navigation);
  else openRoute(navigation, 'APPLY_ARRIVAL_FORM', { ...storedForm(row), selectedProfileKey: row.profile_key || row.groupLeader?.key });
}
