import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { isOneOf } from '@/shared/domain/statuses/statuses';
import { CamArrivalMovementDAO } from '@/storage/DBLocal';
import { useRows } from '@/storage/useRows';

/** The members of a group. None for one traveller, and none that this device doesn't have. */
export function useMembers({ key, type }: ArrivalMovement): ArrivalMovement[] {
  const members = useRows(
    CamArrivalMovementDAO,
    isOneOf(type, E_FORM_TYPE.GROUP)
      ? {
          where: [
            ['headerKey', '=', key],
            ['isHeader', '=', false],
            ['isDeleted', '!=', true],
          ],
        }
      : null,
  );
  return members ?? [];
}
