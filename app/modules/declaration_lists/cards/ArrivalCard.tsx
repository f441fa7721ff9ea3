/*
 * Draws one declaration of a list and settles what can be done with it. The stored row comes in as
 * `item`, and hooks add the group's members, whether a code is still needed and whether the
 * passport has changed since. The results go to the face of the current edition and to the menu.
 * Expiry is worked out early, because it takes away the code and the late members and, in the
 * global edition, changes the menu.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { RecordCard } from '@/app/modules/record_cards';
import { useEdition } from '@/shared/edition';
import { mayExpire } from '@/shared/domain/declarations/arrivalDays';
import { useAuthStore } from '@/services/session/store';
import { arrivalMenu } from '@/shared/domain/menus';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { DayKey } from '@/shared/domain/records/values';
import type { Navigation } from '@/shared/routes';
import { isExpired, menuLocks, nameOf } from './cardFacts';
import { GlobalCardFace } from './GlobalCardFace';
import { lateMembers } from './LateMembers';
import { MainlandCardFace } from './MainlandCardFace';
import { onArrivalCard, onFoundArrival } from './onArrivalCard';
import { onArrivalMenu } from './onArrivalMenu';
import { useLeadsToCode } from './useLeadsToCode';
import { useMembers } from './useMembers';
import { useReplaced } from './useReplaced';

interface ArrivalCardProps {
  item: ArrivalMovement;
  /** Declarations with an earlier day of arrival are shown as expired. */
  expire_date_key?: DayKey;
  /** Whether a search has found the declaration. Then the search screen closes before the declaration opens. */
  is_modal?: boolean;
  disable3dots?: boolean;
}

const FACES = { global: GlobalCardFace, mainland: MainlandCardFace };

/** One declaration, of a traveller or of a group. */
export const ArrivalCard = memo(({ item, expire_date_key, is_modal, disable3dots }: ArrivalCardProps) => {
  const navigation = useNavigation<Navigation>();
  const edition = useEdition();
  const config = useAuthStore((state) => state.config);
  const Face = FACES[edition];
  // Without `expire_date_key` the day is compared with 0, so a dated declaration doesn't expire.
  // With 20261224, a handed-in one for 20261223 does; with 20261223 it doesn't yet.
  const expired = mayExpire(edition, config) && isExpired(item, expire_date_key);
  const members = useMembers(item);
  // The hook stands before `!expired` on purpose: the other way round, an expired card would skip
  // it, and the order of hooks would change between renders.
  const hasCode = useLeadsToCode(item, members) && !expired;
  const isReplaced = useReplaced([item]).has(item.key);
  // A row without a status counts as 0 and gets no menu.
  const hasMenu = !disable3dots && (item.status?.key ?? 0) >= 1;

  const open = () => {
    // Going back must come first, or it would close the declaration that was just opened.
    if (is_modal) navigation.goBack();
    (is_modal ? onFoundArrival : onArrivalCard)(item, navigation);
  };

  // The menu hears of expiry only in the global edition. In the mainland edition an expired
  // declaration keeps the locks of an unexpired one, so a handed-in one can't be deleted there. No
  // `card` is passed on, so choosing SHARE here does nothing.
  return (
    <RecordCard
      name={nameOf(item)}
      onPress={open}
      menu={hasMenu ? arrivalMenu(edition, config, menuLocks(item, { expired: edition === 'global' && expired, isReplaced })) : undefined}
      onMenu={(row) => onArrivalMenu(row, item, navigation)}
    >
      <Face item={item} expired={expired} hasCode={hasCode} late={expired ? [] : lateMembers(members, item)} />
    </RecordCard>
  );
});
