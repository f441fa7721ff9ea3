import { useEffect } from 'react';
import { logFailure, reasonOf } from '@/platform/logFailure';
import { askServer, followServer } from '@/services/backend/askServer';
import type { Live } from '@/services/backend/types';
import { useLive } from '@/services/backend/useLive';
import { refreshApplication } from '@/services/records/documents';
import { API_ENDPOINT } from '@/services/rest/endpoints';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { Nothing } from '@/shared/domain/records/values';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf, PAYMENT_STATUS } from '@/shared/domain/statuses/statuses';
import { statusKeysOf } from '@/shared/domain/visas/visaProgress';
import { VisaOnlineMovementDAO } from '@/storage/DBLocal';

/** The server's records, live. They are undefined until the first answer and while nobody is signed in, and null when there is no such record. */

/** A traveller's application. If it belongs to somebody else, the server refuses it, and the result is null. */
const watchVisa = followServer({
  global: ({ cam_visa_online_movement_ref, doc, liveRow }, key: string): Live<VisaMovement | null> => {
    const application = liveRow<VisaMovement>(doc(cam_visa_online_movement_ref(), key));
    return (listener, onError) =>
      application(listener, (error) => {
        onError(error);
        if (reasonOf(error) === 'permission-denied') listener(null);
      });
  },
});

export function useSubscribeSelectedVisa(key: string | Nothing): VisaMovement | Nothing {
  const account = useAuthStore(accountKeyOf);
  return useLive(watchVisa, account && key ? [key] : null);
}

/** The bill with this key, or else the newest bill of the application. The mainland's service only finds bills by their own key. */
const watchInvoice = followServer({
  global: ({ doc, invoiceRef, limit, liveRow, liveRows, matching, orderBy }, visaHeaderKey: string, key?: string | null): Live<Invoice | null> => {
    if (key) return liveRow<Invoice>(doc(invoiceRef(), key));
    const newest = liveRows<Invoice>(invoiceRef(), ...matching({ visaHeaderKey }), orderBy('updated_at', 'desc'), limit(1));
    return (listener, onError) => newest(([invoice]) => listener(invoice ?? null), onError);
  },
  mainland: async ({ readByKey }, _visaHeaderKey: string, key?: string | null) => (key ? readByKey<Invoice>(API_ENDPOINT.INVOICE, key) : null),
});

export function useSubscribeSelectedInvoice(visaHeaderKey: string | Nothing, key?: string | null, round?: number): Invoice | Nothing {
  const account = useAuthStore(accountKeyOf);
  return useLive(watchInvoice, account && visaHeaderKey ? [visaHeaderKey, key] : null, round);
}

const refresh = (visaHeaderKey: string, arrivalHeaderKey: string | Nothing) =>
  refreshApplication(visaHeaderKey, arrivalHeaderKey).catch((error: unknown) => logFailure('The application could not be refreshed', error));

/** When an application changes on the server, updates the application and its declaration in the local tables. */
export function useSubscribeVisaArrival(visaKey: string | Nothing, arrivalHeaderKey: string | Nothing): void {
  const visa = useSubscribeSelectedVisa(visaKey);
  useEffect(() => {
    if (visa) void refresh(visa.headerKey || visa.key, arrivalHeaderKey);
  }, [visa, arrivalHeaderKey]);
}

/** Follows a bill. When the bill is paid, updates the records in the local tables that the payment has changed. */
export function useSubscribeVisaInvoice(
  visaHeaderKey: string | Nothing,
  arrivalHeaderKey: string | Nothing,
  key?: string | null,
  round?: number,
): Invoice | Nothing {
  const invoice = useSubscribeSelectedInvoice(visaHeaderKey, key, round);
  useEffect(() => {
    if (visaHeaderKey && isOneOf(invoice?.isPaid, PAYMENT_STATUS.Paid)) void refresh(visaHeaderKey, arrivalHeaderKey);
  }, [visaHeaderKey, arrivalHeaderKey, invoice]);
  return invoice;
}

const DECIDED = statusKeysOf('refused', 'granted');

/** The account's applications on which the officers have decided. The cloud reports decisions by itself, so this is only needed in the mainland edition. */
const fetchDecided = askServer({
  global: () => Promise.resolve<VisaMovement[]>([]),
  mainland: async ({ post }) => (await post<VisaMovement[]>(API_ENDPOINT.VISA_ONLINE_STATUS, { statusKeys: DECIDED })) ?? [],
});

const decisionOf = ({ key, status }: VisaMovement) => `${key} ${status?.key}`;

/**
 * The mainland's server doesn't report the officers' decisions. So while the component is on the screen, the server is asked for them regularly, and
 * new decisions go into the local tables.
 */
export function useSubscribeVisa(period = 30_000): void {
  const account = useAuthStore(accountKeyOf);
  useEffect(() => {
    let known: Set<string> | undefined;
    const ask = async () => {
      known ??= new Set((await VisaOnlineMovementDAO.get({ where: [['status_key', 'in', DECIDED]] })).map(decisionOf));
      for (const row of await fetchDecided()) {
        if (known.has(decisionOf(row))) continue;
        await refreshApplication(row.headerKey || row.key, row.arrival_header_key);
        known.add(decisionOf(row));
      }
    };
    const timer = setInterval(() => ask().catch((error: unknown) => logFailure('Decisions could not be read', error)), period);
    return () => clearInterval(timer);
  }, [account, period]);
}
