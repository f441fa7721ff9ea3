import { useEffect, useState } from 'react';
import { getBackend } from '@/services/backend';
import { follow } from '@/services/backend/follow';
import { reasonOf } from '@/services/reasonOf';
import { refreshApplication } from '@/services/records/documents';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf, PAYMENT_STATUS, VISA_STATUS_OBJ } from '@/shared/domain/statuses';

/** Records as the server has them, live. They are undefined until the first answer and while nobody is signed in, null when there is none. */

type Nothing = null | undefined;

const report = (error: unknown) => console.warn('The server could not be followed:', reasonOf(error));

export function useSubscribeSelectedVisa(key: string | Nothing): VisaMovement | Nothing {
  const account = useAuthStore(accountKeyOf);
  const [answer, setAnswer] = useState<{ key: string; row: VisaMovement | null }>();
  useEffect(() => (account && key ? follow(({ watchVisa }) => watchVisa(key, (row) => setAnswer({ key, row })), report) : undefined), [account, key]);
  return answer?.key === key ? answer?.row : undefined;
}

/** The named bill, else the newest of the application. A mainland server is asked every so often: a new `round` asks at once. */
export function useSubscribeSelectedInvoice(visaHeaderKey: string | Nothing, key?: string | null, round = 0): Invoice | Nothing {
  const account = useAuthStore(accountKeyOf);
  const [answer, setAnswer] = useState<{ of: string; invoice: Invoice | null }>();
  const of = `${visaHeaderKey} ${key}`;
  useEffect(
    () =>
      account && visaHeaderKey
        ? follow(({ watchInvoice }) => watchInvoice({ key, visaHeaderKey }, (invoice) => setAnswer({ of: `${visaHeaderKey} ${key}`, invoice })), report)
        : undefined,
    [account, visaHeaderKey, key, round],
  );
  return answer?.of === of ? answer.invoice : undefined;
}

const refresh = (visaHeaderKey: string, arrivalHeaderKey: string | Nothing) =>
  refreshApplication(visaHeaderKey, arrivalHeaderKey).catch((error: unknown) => console.warn('The application could not be refreshed:', reasonOf(error)));

/** Whenever the server changes an application, the local tables learn of it and of the declaration that it belongs to. */
export function useSubscribeVisaArrival(visaKey: string | Nothing, arrivalHeaderKey: string | Nothing): void {
  const visa = useSubscribeSelectedVisa(visaKey);
  useEffect(() => {
    if (visa) void refresh(visa.headerKey || visa.key, arrivalHeaderKey);
  }, [visa, arrivalHeaderKey]);
}

/** The same bill; when it is paid, the local tables learn what the payment has changed. */
export function useSubscribeVisaInvoice(visaHeaderKey: string | Nothing, arrivalHeaderKey: string | Nothing, key?: string | null, round?: number): Invoice | Nothing {
  const invoice = useSubscribeSelectedInvoice(visaHeaderKey, key, round);
  useEffect(() => {
    if (visaHeaderKey && isOneOf(invoice?.isPaid, PAYMENT_STATUS.Paid)) void refresh(visaHeaderKey, arrivalHeaderKey);
  }, [visaHeaderKey, arrivalHeaderKey, invoice]);
  return invoice;
}

/**
 * The mainland's server doesn't tell of the officers' decisions: while the component
 * is there, it is asked for them, and the local tables learn of new ones.
 */
export function useSubscribeVisa(period = 30_000): void {
  const account = useAuthStore(accountKeyOf);
  useEffect(() => {
    const known = new Set<string>();
    const ask = async () => {
      const { getVisaOnline } = await getBackend();
      const rows = await getVisaOnline([VISA_STATUS_OBJ.REJECTED.key, VISA_STATUS_OBJ.GRANTED.key]);
      const decided = rows.filter(({ key, status }) => !known.has(`${key} ${status?.key}`));
      for (const { key, status, headerKey, arrival_header_key } of decided) {
        await refreshApplication(headerKey || key, arrival_header_key);
        known.add(`${key} ${status?.key}`);
      }
    };
    const timer = setInterval(() => ask().catch((error: unknown) => console.warn('Decisions could not be read:', reasonOf(error))), period);
    return () => clearInterval(timer);
  }, [account, period]);
}
