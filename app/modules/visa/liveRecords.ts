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

/** Records as the server has them, live. They are undefined until the first answer and while nobody is signed in, null when there is none. */

/** Somebody else's application is none to whoever asks: the server refuses it. */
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

/** The named bill, else the newest of the application; the mainland's service knows bills by their own key only. */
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

/** Whenever the server changes an application, the local tables learn of it and of the declaration that it belongs to. */
export function useSubscribeVisaArrival(visaKey: string | Nothing, arrivalHeaderKey: string | Nothing): void {
  const visa = useSubscribeSelectedVisa(visaKey);
  useEffect(() => {
    if (visa) void refresh(visa.headerKey || visa.key, arrivalHeaderKey);
  }, [visa, arrivalHeaderKey]);
}

/** The same bill; when it is paid, the local tables learn what the payment has changed. */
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

/** The account's applications on which the officers have decided. The cloud tells of them by itself. */
const fetchDecided = askServer({
  global: () => Promise.resolve<VisaMovement[]>([]),
  mainland: async ({ post }) => (await post<VisaMovement[]>(API_ENDPOINT.VISA_ONLINE_STATUS, { statusKeys: DECIDED })) ?? [],
});

const decisionOf = ({ key, status }: VisaMovement) => `${key} ${status?.key}`;

/**
 * The mainland's server doesn't tell of the officers' decisions: while the component
 * is there, it is asked for them, and the local tables learn of new ones.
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
