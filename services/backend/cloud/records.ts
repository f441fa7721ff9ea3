/*
 * Builds the cloud's lookups by key for visas, arrivals, profiles and invoices. `readerOf`
 * supplies the reading functions, bound to the same `cloud` as the references. Profiles are looked
 * up under the given account, while the other collections take no account.
 */
import type { Cloud } from '@/services/cloud';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { Profile } from '@/shared/domain/records/traveller';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { arrayChunks } from '@/shared/utilities/lists';
import type { Backend } from '../types';
import { readerOf } from './readerOf';

/** The cloud accepts at most so many keys in one query. */
const KEYS_PER_QUERY = 30;

export function cloudRecords(cloud: Cloud, account: string) {
  const { cam_arrival_movement_ref, cam_visa_online_movement_ref, doc, invoiceRef, limit, orderBy, profileRef, where } = cloud;
  const { matching, readRow, readRows } = readerOf(cloud);

  return {
    getArrivalsByHeaderKey: (headerKey) => readRows<ArrivalMovement>(cam_arrival_movement_ref(), ...matching({ headerKey })),

    getVisaByHeaderKey: (headerKey) => readRows<VisaMovement>(cam_visa_online_movement_ref(), ...matching({ headerKey, isDeleted: false })),

    getVisaByKey: (key) => readRow<VisaMovement>(doc(cam_visa_online_movement_ref(), key)),

    fetchProfileByKey: (key) => readRow<Profile>(doc(profileRef(account), key)),

    getGroupMemberProfiles: async (keys) => {
      // With 65 keys, three queries run at once, for 30, 30 and 5 keys. One failing query rejects
      // the whole call, so a partial group is never returned.
      const parts = arrayChunks(keys, KEYS_PER_QUERY).map((part) => readRows<Profile>(profileRef(account), where('key', 'in', part)));
      return (await Promise.all(parts)).flat();
    },

    getSelectedInvoice: (key) => readRow<Invoice>(doc(invoiceRef(), key)),

    currentInvoice: async (visaHeaderKey, invoiceKey) => {
      const named = invoiceKey ? await readRow<Invoice>(doc(invoiceRef(), invoiceKey)) : null;
      // Reached without an invoice key, and also when that key has no record. The visa's most
      // recently updated invoice then counts, or null if there is none.
      return named ?? (await readRows<Invoice>(invoiceRef(), ...matching({ visaHeaderKey }), orderBy('updated_at', 'desc'), limit(1)))[0] ?? null;
    },
  } satisfies Partial<Backend>;
}
