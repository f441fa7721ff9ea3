import { askServer } from '@/services/backend/askServer';
import { useAuthStore } from '@/services/session/store';
import { today } from '@/services/today';
import { leavesFree } from '@/shared/domain/declarations/arrivalDays';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { statusKeysOf } from '@/shared/domain/visas/visaProgress';

/** A traveller's applications, in review or granted. */
export const fetchApplications = askServer({
  global: ({ cam_visa_online_movement_ref, matching, readRows, where }, unique_ref_id: string) =>
    readRows<VisaMovement>(
      cam_visa_online_movement_ref(),
      ...matching({ isHeader: false, unique_ref_id }),
      where('status.key', 'in', statusKeysOf('inReview', 'granted')),
    ),
});

/** Whether the declaration of an application uses another visa, or has ended without an arrival. */
const isUnused = askServer({
  global: async ({ cam_arrival_movement_ref, doc, readRow }, visa: VisaMovement) => {
    if (!visa.arrival_movement_key) return false;
    // The declaration of somebody else can't be read, so nothing shows that it has ended.
    const declaration = await readRow<ArrivalMovement>(doc(cam_arrival_movement_ref(), visa.arrival_movement_key)).catch(() => undefined);
    if (declaration === undefined) return false;
    // The mainland edition stores an application before its declaration: a save that was cut off may have named a declaration that isn't there.
    return declaration === null || leavesFree(declaration, visa.key, today(), useAuthStore.getState().config);
  },
});

/** A traveller's applications that belong to a declaration, and are free for another one. */
export async function fetchUnusedApplications(unique_ref_id: string): Promise<VisaMovement[]> {
  const rows = await fetchApplications(unique_ref_id);
  const answers = await Promise.all(rows.map((row) => isUnused(row)));
  return rows.filter((_row, index) => answers[index]);
}
