import { askServer } from '@/services/backend/askServer';
import { useAuthStore } from '@/services/session/store';
import { today } from '@/services/today';
import { endedUnused } from '@/shared/domain/declarations/arrivalDays';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { statusKeysOf } from '@/shared/domain/visas/visaProgress';

/**
 * Whether a declaration still uses an application that names it. The declaration may have changed to another application since, and a draft can still
 * change back.
 */
const isUsedBy = ({ status, visaOption, visa_key }: ArrivalMovement, { key }: VisaMovement): boolean =>
  visa_key === key && !(isOneOf(status, STATUS_OBJ_V2.PENDING) && visaOption?.visaHeaderKey);

/**
 * A traveller's applications, in review or granted, that are free for another declaration: their own declaration uses another visa, or has ended
 * without an arrival.
 */
export const fetchUnusedApplications = askServer({
  global: async ({ cam_arrival_movement_ref, cam_visa_online_movement_ref, doc, matching, readRow, readRows, where }, unique_ref_id: string) => {
    const { config } = useAuthStore.getState();
    const rows = await readRows<VisaMovement>(
      cam_visa_online_movement_ref(),
      ...matching({ isHeader: false, unique_ref_id }),
      where('status.key', 'in', statusKeysOf('inReview', 'granted')),
    );
    const unused = rows.map(async (visa) => {
      if (!visa.arrival_movement_key) return false;
      // The declaration of somebody else can't be read, so nothing shows that it has ended.
      const declaration = await readRow<ArrivalMovement>(doc(cam_arrival_movement_ref(), visa.arrival_movement_key)).catch(() => undefined);
      if (declaration === undefined) return false;
      // The mainland edition stores an application before its declaration: a save that was cut off may have named a declaration that isn't there.
      return declaration === null || !isUsedBy(declaration, visa) || endedUnused(declaration, today(), config);
    });
    const isUnused = await Promise.all(unused);
    return rows.filter((_row, index) => isUnused[index]);
  },
});
