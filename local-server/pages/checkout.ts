/*
 * Serves the trial checkout, where one handler both shows a bill and takes the answer from its
 * form. The token leads to an account, and the account to the invoice it may see; the state of
 * that invoice then picks the page. A payment is written by payInvoice before the page that
 * confirms it is sent. After an answer, or for a bill already paid, a small script reports the
 * result to the window that holds the page.
 */
import { needsCheckout } from '@/shared/domain/bills/invoices';
import { readToken } from '../accounts/token';
import type { RequestHandler, ServerContext } from '../context';
import { readText } from '../http/exchange';
import { nameOf } from '../operator/applications';
import { findInvoice, isPaid, payInvoice, type NamedInvoice } from '../operator/payments';
import { html, sendPage, type Html } from './html';

/**
 * These rules follow the common ones in sendPage. The tick is animated only for people who haven't
 * asked for reduced motion; for others it is simply there.
 */
const styles = `
  main { flex: 1; display: flex; flex-direction: column; gap: 16px; }
  .amount { font-size: 40px; font-weight: 700; letter-spacing: -0.02em; line-height: 1.2; }
  .amount small { font-size: 18px; font-weight: 600; color: #5f6368; letter-spacing: 0; }
  form { display: grid; gap: 8px; margin-top: auto; }
  button { font: inherit; font-weight: 600; min-height: 52px; border: 0; border-radius: 14px; cursor: pointer; }
  button.main { background: #1a73e8; color: #fff; }
  button.main:active { background: #1558b0; }
  button.other { background: none; color: #5f6368; }
  .outcome { align-items: center; justify-content: center; text-align: center; padding: 0 16px 96px; }
  .sign { width: 88px; height: 88px; }
  .notice { background: #fff4e0; border-radius: 12px; padding: 12px 16px; }
  @media (prefers-reduced-motion: no-preference) {
    .sign path { stroke-dasharray: 40; animation: draw 250ms ease-out both; }
    @keyframes draw { from { stroke-dashoffset: 40; } to { stroke-dashoffset: 0; } }
  }
`;

/**
 * The handler compares amounts as texts, so the form and the check must both use this format: 36
 * becomes "36.00", and 1234.5 becomes "1,234.50".
 */
const money = new Intl.NumberFormat('en-US', { minimumFractionDigits: 2, maximumFractionDigits: 2 });

/**
 * Without a value the label goes too, because html leaves out undefined.
 */
const row = (label: string, value: string | null | undefined): Html | undefined =>
  value
    ? html`<dt>${label}</dt>
        <dd>${value}</dd>`
    : undefined;

const paidPage = html`<main class="outcome" role="status">
  <svg class="sign" viewBox="0 0 72 72" aria-hidden="true">
    <circle cx="36" cy="36" r="36" fill="#e6f4ea" />
    <path d="M22 37l10 10 18-21" fill="none" stroke="#188038" stroke-width="5" stroke-linecap="round" stroke-linejoin="round" />
  </svg>
  <h1>Payment received</h1>
  <p>The officers have your application now. You can close this page.</p>
</main>`;

/**
 * The same page for an unusable token, an unknown invoice and an invoice of somebody else, so it
 * doesn't tell which it was.
 */
const lostPage = html`<main class="outcome">
  <h1>This payment can’t be opened</h1>
  <p>The page may have been open for too long. Go back to your application and open the payment again.</p>
</main>`;

/** Tells the frame or window that holds the page how the payment ended, but not whose payment it was. */
const report = (status: 'paid' | 'failed') =>
  `for (const holder of [window.opener, window.parent]) if (holder && holder !== window) holder.postMessage({ type: 'payment', status: '${status}' }, '*');`;

const withdrawnPage = html`<main class="outcome">
  <h1>There is nothing to pay here</h1>
  <p>The application has changed since this payment was opened. Close this page to see it as it is now.</p>
</main>`;

/**
 * The form posts to an address without a query, so the invoice key, the token and the amount shown
 * travel as hidden fields. The button pressed adds the outcome.
 */
function invoicePage(invoice: NamedInvoice, token: string, notice?: string): Html {
  const amount = money.format(invoice.total_amount ?? 0);
  const { visaType, price, fee } = invoice;
  return html`<main>
    <header>
      <h1>Visa fee</h1>
      <p class="amount">${amount} <small>USD</small></p>
      <p class="quiet">A trial payment: no money moves.</p>
    </header>
    ${notice && html`<p class="notice" role="alert"><strong>${notice}</strong> Nothing was charged. You can try again.</p>`}
    <dl class="card">
      ${row('Traveller', nameOf(invoice))} ${row('Application', invoice.application_no)}
      ${row('Visa', [visaType?.name_en ?? visaType?.name, visaType?.code && `(${visaType.code})`].filter(Boolean).join(' '))}
      ${row('Price', price ? `${money.format(price)} USD` : undefined)} ${row('Processing', fee ? `${money.format(fee)} USD` : undefined)}
    </dl>
    <form method="post" action="/e-payment">
      <input type="hidden" name="invoiceKey" value="${invoice.key}" />
      <input type="hidden" name="token" value="${token}" />
      <input type="hidden" name="amount" value="${amount}" />
      <button class="main" name="outcome" value="pay">Pay ${amount} USD</button>
      <button class="other" name="outcome" value="fail">Let the payment fail</button>
    </form>
  </main>`;
}

/** The checkout: "?invoiceKey=…&token=…", with the token of someone who may see the invoice. */
export const checkout =
  (context: ServerContext): RequestHandler =>
  async (request, response, url) => {
    const isAnswer = request.method === 'POST';
    // The first visit brings its fields in the address, the form's answer in the body.
    const fields = isAnswer ? new URLSearchParams(await readText(request)) : url.searchParams;
    const token = fields.get('token') ?? '';
    const account = readToken(token, context.secret)?.sub;
    // An empty account stops here, before any invoice is looked up. The amount check below applies
    // only when an amount was sent: a form that still says "30.00" is outdated once the bill is
    // 36.
    const invoice = account && findInvoice(context, fields.get('invoiceKey') ?? '', account);
    // Somebody may have joined the group while this page was open.
    const isOutdated = (bill: NamedInvoice) => fields.has('amount') && fields.get('amount') !== money.format(bill.total_amount ?? 0);
    if (!invoice) {
      sendPage(response, 'Payment', lostPage, { status: 403, styles });
    } else if (!isPaid(invoice) && !needsCheckout(invoice)) {
      sendPage(response, 'Payment', withdrawnPage, { styles });
    } else if (isPaid(invoice) || (fields.get('outcome') === 'pay' && isAnswer && !isOutdated(invoice))) {
      // A bill that is paid already comes here as well, even on a plain visit. payInvoice then
      // returns at once, and the page reports "paid" again. For an unpaid bill it takes a POST, so
      // opening an address with "outcome=pay" pays nothing.
      payInvoice(context, invoice);
      sendPage(response, 'Payment received', paidPage, { styles, script: report('paid') });
    } else {
      const failure = isOutdated(invoice) ? 'The amount has changed meanwhile.' : 'The payment did not go through.';
      // The page is built anew from the stored invoice, so after a change the next attempt carries
      // the current amount. A plain visit gets no notice and reports nothing.
      sendPage(response, 'Payment', invoicePage(invoice, token, isAnswer ? failure : undefined), { styles, script: isAnswer ? report('failed') : '' });
    }
    return true;
  };
