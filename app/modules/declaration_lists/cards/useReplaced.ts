import { useOutdated } from '@/app/modules/record_cards';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import { isMemberHandedIn } from '@/shared/domain/groups/groupMembers';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { hasArrived, isOneOf } from '@/shared/domain/statuses/statuses';

/** Whether a corrected declaration would keep its passport. A draft gets the present one, and a group exchanges its members in its form. */
const isFixed = ({ type, status, ...row }: ArrivalMovement): boolean =>
  !isOneOf(type, E_FORM_TYPE.GROUP) && isMemberHandedIn({ arrivalStatus: status }) && !hasArrived({ status, ...row });

/**
 * The keys of those declarations that name another passport than their travellers have now. Nobody can correct that: the traveller needs a new declaration,
 * and shows that one at the border.
 */
export function useReplaced(rows: readonly ArrivalMovement[]): ReadonlySet<string> {
  const outdated = useOutdated(rows.map(({ groupLeader, ...row }) => (groupLeader ? { ...groupLeader, profile_key: groupLeader.key } : row)));
  return new Set(rows.flatMap((row, place) => (outdated[place] && isFixed(row) ? row.key : [])));
}
