import { askServer } from '@/services/backend/askServer';
import { useAuthStore } from '@/services/session/store';
import { today } from '@/services/today';
import { endedUnused } from '@/shared/domain/declarations/arrivalDays';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { statusKeysOf } from '@/shared/domain/visas/visaProgress';

/** A traveller's applications, in review or granted, whose declaration has ended without an arrival: another one can use them. */
export const fetchUnusedApplications = askServer({
  global: async ({ cam_arrival_movement_ref, cam_visa_online_movement_ref, doc, matching, readRow, readRows, where }, unique_ref_id: string) => {
    const { config } = useAuthStore.getState();
    const rows = await readRows<VisaMovement>(
      cam_visa_online_movement_ref(),
      ...matching({ isHeader: false, unique_ref_id }),
      where('status.key', 'in', statusKeysOf('inReview', 'granted')),
    );
    const unused = rows.map(async ({ arrival_movement_key }) => {
      if (!arrival_movement_key) return false;
      // Somebody else's declaration can't be read, and nobody says that it has ended.
      const declaration = await readRow<ArrivalMovement>(doc(cam_arrival_movement_ref(), arrival_movement_key)).catch(() => null);
      return declaration !== null && endedUnused(declaration, today(), config);
    });
    const isUnused = await Promise.all(unused);
    return rows.filter((_row, index) => isUnused[index]);
  },
});
