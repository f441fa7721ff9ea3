/*
 * Looks up the mainland's records through `readByKey`, which gives null when the service answers
 * 404. Lookups of single records pass that null on, while those for a header key turn it into an
 * empty list.
 */
import { API_ENDPOINT } from '@/services/rest/endpoints';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { Profile } from '@/shared/domain/records/traveller';
import type { VisaMovement } from '@/shared/domain/records/visa';
import type { Backend } from '../types';
import type { Service } from './serviceOf';

export function mainlandRecords({ readByKey }: Service) {
  const getSelectedInvoice = (key: string) => readByKey<Invoice>(API_ENDPOINT.INVOICE, key);
  const fetchProfileByKey = (key: string) => readByKey<Profile>(API_ENDPOINT.EFORM_PROFILE_BY_KEY, key);

  return {
    getArrivalsByHeaderKey: async (headerKey) => (await readByKey<ArrivalMovement[]>(API_ENDPOINT.ARRIVAL_MOVEMENT_BY_HEADER, headerKey)) ?? [],
    getVisaByHeaderKey: async (headerKey) => (await readByKey<VisaMovement[]>(API_ENDPOINT.VISA_MOVEMENT_BY_HEADER, headerKey)) ?? [],
    getVisaByKey: (key) => readByKey<VisaMovement>(API_ENDPOINT.VISA_ONLINE_MOVEMENT_BY_KEY, key),

    fetchProfileByKey,
    // Sends one request for each key, all at once. Profiles that don't exist are left out, so the
    // result can be shorter than `keys` and mustn't be matched to it by position. Any other
    // failure rejects the whole call.
    getGroupMemberProfiles: async (keys) => (await Promise.all(keys.map(fetchProfileByKey))).filter((profile) => profile !== null),

    getSelectedInvoice,
    // The service finds an invoice only by its own key. The application's rows name the key of a paid invoice.
    currentInvoice: async (_, invoiceKey) => (invoiceKey ? getSelectedInvoice(invoiceKey) : null),
  } satisfies Partial<Backend>;
}
