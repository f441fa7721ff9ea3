import { askServer } from '@/services/backend/askServer';
import { API_ENDPOINT } from '@/services/rest/endpoints';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { orderByDesc } from '@/shared/utilities/lists';

const readApplications = askServer({
  global: ({ cam_visa_online_movement_ref, matching, readRows }, arrival_header_key: string) =>
    readRows<VisaMovement>(cam_visa_online_movement_ref(), ...matching({ arrival_header_key, isDeleted: false })),
  // The endpoint accepts the key of an application or of a declaration.
  mainland: async ({ readByKey }, arrivalHeaderKey: string) => (await readByKey<VisaMovement[]>(API_ENDPOINT.VISA_MOVEMENT_BY_HEADER, arrivalHeaderKey)) ?? [],
});

/**
 * The application that belongs to a declaration: the header and the travellers. If the visa choice was changed, there may be older applications too;
 * the newest counts.
 */
export async function getVisaByArrivalKey(arrivalHeaderKey: string): Promise<VisaMovement[]> {
  const rows = await readApplications(arrivalHeaderKey);
  const [newest] = orderByDesc(rows, 'updated_at');
  return rows.filter(({ headerKey }) => headerKey === newest?.headerKey);
}
