import { countsAtBorder } from '@/shared/domain/declarations/borderCode';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { hasArrived, isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { statusKeysOf } from '@/shared/domain/visas/visaProgress';
import { VisaOnlineMovementDAO } from '@/storage/DBLocal';
import { useRows } from '@/storage/useRows';

/**
 * Whether the page of a declaration has a code that somebody still needs at the border. Only while a declaration is in review do its applications say
 * more than its status.
 */
export function useLeadsToCode(row: ArrivalMovement): boolean {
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
  const known = applications?.length ? applications : [null];
  return !hasArrived(row) && known.some((application) => countsAtBorder(row, application));
}
