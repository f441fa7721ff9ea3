/*
 * Checks the way of a bill from the decision to open the checkout to the lines of the receipt. The
 * first two tests call plain functions with made-up bills. The last one saves an application on a
 * local test server, fails and then pays its bill, and compares what the app believes after each
 * step.
 */
import { beforeAll, describe, expect, it, vi } from 'vitest';
import { signInAsGuest } from '@/services/testing/signInAsGuest';
import { testServer } from '../../../local-server/testing/testServer';
import { billLines, billTotal, receiptLines } from '@/shared/domain/bills/billLines';
import { PAYMENT_OPTIONS } from '@/shared/domain/visas/paymentOptions';
import type { Invoice } from '@/shared/domain/records/invoice';
import { PAYMENT_STATUS, TRANSACTION_STATUS } from '@/shared/domain/statuses/statuses';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import { openCheckout } from './openCheckout';

/**
 * By default a bill that needs a checkout: unpaid and by card. Each case changes one field, so a
 * failure points to that field.
 */
const invoice = (more: Partial<Invoice> = {}): Invoice => ({
  key: 'bill',
  visaHeaderKey: 'header',
  isPaid: PAYMENT_STATUS.Unpaid,
  payment_option: PAYMENT_OPTIONS.CARD,
  ...more,
});

it('opens the checkout only for a bill that is to be paid online', () => {
  // A rejected payment may be tried again, but one in review may not, although the bill is still
  // unpaid in both cases.
  const cases: [Invoice | null, boolean][] = [
    [invoice(), true],
    [invoice({ transaction_status: TRANSACTION_STATUS.REJECTED }), true],
    [null, false],
    [invoice({ isPaid: PAYMENT_STATUS.Paid }), false],
    [invoice({ transaction_status: TRANSACTION_STATUS.REVIEW }), false],
    [invoice({ payment_option: PAYMENT_OPTIONS.CASH }), false],
  ];
  for (const [bill, isOpened] of cases) {
    // A new spy for each bill, so that the calls of earlier cases don't count.
    const dispatch = vi.fn();
    expect(openCheckout({ dispatch }, bill, null)).toBe(isOpened);
    expect(dispatch).toHaveBeenCalledTimes(isOpened ? 1 : 0);
  }
});

it('writes amounts as they are stored', () => {
  const visaType = { code: 'T', fee_usd: 30 };
  // With a visa type the price is its fee. Without one it is the total less the charge: 71.4 − 11
  // = 60.4, where plain floating-point subtraction would give 60.400000000000006. A charge of 0
  // leaves its line without a value. A total of 0 is written as "0 USD", but a missing one as
  // "USD".
  const cases: [Parameters<typeof billLines>[0], object, string][] = [
    [{ visaType, fee: 5.5, total_amount: 35.5 }, { price: '30 USD', processingCharge: '5.5 USD' }, '35.5 USD'],
    [{ visaType, fee: 0, total_amount: 30 }, { price: '30 USD', processingCharge: undefined }, '30 USD'],
    [{ fee: 11, total_amount: 71.4 }, { price: '60.4 USD', processingCharge: '11 USD' }, '71.4 USD'],
    [{ total_amount: 0 }, {}, '0 USD'],
    [{}, { applicationNo: undefined, PaidDate: '', price: '- USD' }, 'USD'],
  ];
  for (const [bill, lines, total] of cases) {
    const shown = Object.fromEntries(billLines(bill, false));
    // Laying the expected lines over the shown ones compares just the labels that a case names. An
    // expected undefined also matches a label that is absent.
    expect(shown).toEqual({ ...shown, ...lines });
    expect(billTotal(bill)).toBe(total);
  }
  // Months count from 0, so 11 is December. In Khmer the date gets Khmer digits, while the amount
  // keeps its own.
  const paid = invoice({ invoice_no: '7', paid_amount: 35.5, paid_at: new Date(2026, 11, 23) });
  expect(receiptLines(paid, true).map(([, value]) => value)).toEqual(['7', '២០២៦-១២-២៣', '35.5 USD']);
});

describe('against the server', () => {
  const server = testServer('demo');
  // Imported on demand, so that these modules are first loaded after the server's address has been
  // set below.
  const load = async () => ({
    ...(await import('./checkPayment')),
    ...(await import('./paymentPage')),
    ...(await import('@/services/backend')),
    ...(await import('@/services/records/formSaves')),
  });
  let app: Awaited<ReturnType<typeof load>>;
  beforeAll(async () => {
    process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
    app = await load();
  });

  it.each(['global', 'mainland'] as const)('pays a saved bill of the %s edition on its page', async (edition) => {
    await signInAsGuest(edition);
    const form = {
      surname: 'BERG',
      visaOption: VISA_OPTIONS.VISA_T,
      visaType: { key: 'T', code: 'T', fee_usd: 30, transaction_fee: 5.5 },
      payment_option: PAYMENT_OPTIONS.CARD,
    };
    // Some services answer with this status while there is no bill yet.
    await server.ask('POST', '/local/faults', { body: [{ match: '/eform/invoice/', status: 404 }] });
    const first = await app.saveVisaOnline({ form, isFinal: false });
    // The rows of the first save go into the second, which thereby continues the same application.
    const { records } = await app.saveVisaOnline({ ...first.rows, form, isFinal: true });
    await server.ask('DELETE', '/local/faults');
    const bill = records!.invoiceMovement!;

    const address = new URL(await app.paymentPage(bill.key));
    expect(await (await fetch(address)).text()).toContain('Pay 35.50 USD');
    // Stands in for the form on the payment page: the query's values move into the body, together
    // with the chosen outcome.
    const answer = (outcome: string) =>
      fetch(address.origin + address.pathname, { method: 'POST', body: new URLSearchParams([...address.searchParams, ['outcome', outcome]]) });
    const { getSelectedInvoice } = await app.getBackend();
    await answer('fail');
    // A failed payment resolves with code 2, whereas an unknown invoice rejects with the server's
    // answer. After the failure the bill can still be paid.
    expect(await app.checkPayment(bill.key)).toMatchObject({ code: 2 });
    await expect(app.checkPayment('none')).rejects.toMatchObject({ code: 0 });
    expect(openCheckout({ dispatch: vi.fn() }, await getSelectedInvoice(bill.key), null)).toBe(true);

    await answer('pay');
    expect(await app.checkPayment(bill.key)).toMatchObject({ code: 1 });
    // Read again, because the bill fetched before the payment doesn't change by itself.
    const paid = await getSelectedInvoice(bill.key);
    expect(openCheckout({ dispatch: vi.fn() }, paid, null)).toBe(false);
    // The price is 30 and the charge 5.5, hence 35.5. The middle line, the date, is left open
    // since it depends on the day of the run.
    expect(receiptLines(paid, false)).toMatchObject([['InvoiceNo', paid!.invoice_no], {}, ['Paidamount', '35.5 USD']]);
  });
});
