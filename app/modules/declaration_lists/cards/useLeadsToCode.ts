import { countsAtBorder } from '@/shared/domain/declarations/borderCode';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { hasArrived, isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { statusKeysOf } from '@/shared/domain/visas/visaProgress';
import { VisaOnlineMovementDAO } from '@/storage/DBLocal';
import { useRows } from '@/storage/useRows';

/**
 * Whether the page of a declaration has a code that somebody still needs at the border: the traveller, or one of the group's members. Only while a
 * declaration is in review do its applications say more than its status.
 */
export function useLeadsToCode(row: ArrivalMovement, members: readonly ArrivalMovement[]): boolean {
  const applications = useRows(
    VisaOnlineMovementDAO,
    isOneOf(row.status, STATUS_OBJ_V2.IN_REVIEW)
      ? {
          where: [
            ['arrival_header_key', '=', row.headerKey ?? row.key],
            ['isHeader', '=', false],
            ['isDeleted', '!=', true],
            ['status_key', 'in', statusKeysOf('inReview')],
          ],
        }
      : null,
  );
  // A single traveller is read from the header, which doesn't name their row of the application. There is only this one.
  const ofTraveller = ({ isHeader, visa_key }: ArrivalMovement) => applications?.find(({ key }) => isHeader || key === visa_key);
  const travellers = members.length > 0 ? members : [row];
  return travellers.some((traveller) => !hasArrived(traveller) && countsAtBorder(traveller, ofTraveller(traveller)));
}
