import type { Cloud } from '@/services/cloud';
import { reasonOf } from '@/services/reasonOf';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { Profile } from '@/shared/domain/records/traveller';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { SIZES } from '@/shared/domain/stationKinds';
import { STATUS_OBJ_V2, VISA_STATUS_OBJ } from '@/shared/domain/statuses';
import { arrayChunks } from '@/shared/utilities/listParts';
import { pushToArray, pushToObject } from '@/shared/utilities/snapshots';
import { newestApplication } from '../newestApplication';
import type { Backend } from '../types';
import { readerOf } from './ask';

/** A query names at most so many keys. */
const KEYS_PER_QUERY = 30;

export function cloudRecords(cloud: Cloud, account: string) {
  const { doc, documentId, limit, onSnapshot, orderBy, query, startAfter, where } = cloud;
  const { cam_arrival_movement_ref, cam_visa_online_movement_ref, invoiceRef, profileRef } = cloud;
  const { matching, readRow, readRows } = readerOf(cloud);
  const newestInvoice = (visaHeaderKey: string) => query(invoiceRef(), ...matching({ visaHeaderKey }), orderBy('updated_at', 'desc'), limit(1));

  return {
    getArrivalsByHeaderKey: (headerKey) => readRows<ArrivalMovement>(cam_arrival_movement_ref(), ...matching({ headerKey })),

    getVisaByHeaderKey: (headerKey) => readRows<VisaMovement>(cam_visa_online_movement_ref(), ...matching({ headerKey, isDeleted: false })),

    getVisaByArrivalKey: async (arrival_header_key) =>
      newestApplication(await readRows<VisaMovement>(cam_visa_online_movement_ref(), ...matching({ arrival_header_key, isDeleted: false }))),

    getVisaByKey: (key) => readRow<VisaMovement>(doc(cam_visa_online_movement_ref(), key)),

    getVisaOnline: (statusKeys) =>
      readRows<VisaMovement>(
        cam_visa_online_movement_ref(),
        ...matching({ created_by: account, isHeader: false, isDeleted: false }),
        where('status.key', 'in', statusKeys),
      ),

    fetchVisaOnlineDetail: (unique_ref_id) =>
      readRows<VisaMovement>(
        cam_visa_online_movement_ref(),
        ...matching({ isHeader: false, unique_ref_id }),
        where('arrival_movement_key', '==', null),
        where('status.key', 'in', [VISA_STATUS_OBJ.REVIEW.key, VISA_STATUS_OBJ.GRANTED.key]),
        orderBy('updated_at', 'desc'),
      ),

    fetchProfileByKey: (key) => readRow<Profile>(doc(profileRef(account), key)),

    getGroupMemberProfiles: async (keys) => {
      const parts = arrayChunks(keys, KEYS_PER_QUERY).map((part) => readRows<Profile>(profileRef(account), where('key', 'in', part)));
      return (await Promise.all(parts)).flat();
    },

    getSelectedInvoice: (key) => readRow<Invoice>(doc(invoiceRef(), key)),

    currentInvoice: async (visaHeaderKey, invoiceKey) => {
      const named = invoiceKey ? await readRow<Invoice>(doc(invoiceRef(), invoiceKey)) : null;
      return named ?? (await readRows<Invoice>(newestInvoice(visaHeaderKey)))[0] ?? null;
    },

    watchInvoice: ({ key, visaHeaderKey }, listener) => {
      const fail = (error: unknown) => console.warn('The invoice could not be followed:', reasonOf(error));
      if (key) return onSnapshot(doc(invoiceRef(), key), (snapshot) => listener(pushToObject<Invoice>(snapshot)), fail);
      return onSnapshot(newestInvoice(visaHeaderKey), (snapshot) => listener(pushToArray<Invoice>(snapshot)[0] ?? null), fail);
    },

    watchVisa: (key, listener) =>
      onSnapshot(
        doc(cam_visa_online_movement_ref(), key),
        (snapshot) => listener(pushToObject<VisaMovement>(snapshot)),
        (error) => console.warn('The application could not be followed:', reasonOf(error)),
      ),

    fetchSubmissions: ({ created_by, type_key, cardType, isSubmitted, isDraft, expiryKey }, after, listener, onError) => {
      const { ACTIVE, PENDING, IN_REVIEW, ARRIVED } = STATUS_OBJ_V2;
      const order = expiryKey ? 'dateArrivalKey' : 'created_at';
      const page = query(
        cam_arrival_movement_ref(),
        ...matching({ created_by, isHeader: true, isDeleted: false }),
        ...(cardType ? matching({ isKhmerCitizen: cardType === 'CAM' }) : []),
        ...(type_key ? matching({ 'type.key': type_key === 1 ? 1 : 2 }) : []),
        ...(isSubmitted ? [where('status.key', 'in', [ACTIVE.key, IN_REVIEW.key])] : []),
        ...(isDraft ? matching({ 'status.key': PENDING.key }) : []),
        ...(expiryKey ? [where('dateArrivalKey', '<', expiryKey), where('status.key', 'in', [ACTIVE.key, ARRIVED.key])] : []),
        orderBy(order, 'desc'),
        // Many arrive on the same day: the id tells where among them the next page begins.
        orderBy(documentId(), 'desc'),
        ...(after ? [startAfter(after[order] ?? null, after.key)] : []),
        limit(SIZES.DATA),
      );
      return onSnapshot(
        page,
        (snapshot) => {
          const results = pushToArray<ArrivalMovement>(snapshot);
          listener({ results, next: (results.length >= SIZES.DATA && results.at(-1)) || null });
        },
        onError,
      );
    },
  } satisfies Partial<Backend>;
}
