import type { Invoice } from '../records/invoice';
import { type Status, TRANSACTION_STATUS } from '../statuses/statuses';
import { isPaidInForm } from '../visas/visaOptionSets';
import { type Amounts, hasNothingToPay, sumAmounts } from './amounts';
import type { GroupBills } from './groupBills';
import { isBilled, isSettled, unpaidInvoice } from './invoices';
import type { VisaBuild } from '../applications/visaBuild';

/** The fields that the payment side fills in. */
const UNPAID = { paid_by: null, paid_name: null, paid_online: null, paid_bank: null, paid_remark: null, paid_amount: null };

/** The fields that bills of one traveller and bills of a group share. */
const commonPart = (status: Status, { headerKey, shared }: VisaBuild) => ({
  status,
  visaHeaderKey: headerKey,
  payment_option: shared.payment_option,
  visaType: shared.visaType,
});

/** A bill of 0 USD counts as paid on the day on which it is made. */
const paymentOf = (isFree: boolean, isHandedIn: boolean, { stamp }: VisaBuild) => ({
  transaction_status: isHandedIn ? TRANSACTION_STATUS.REVIEW : null,
  paid_at: isFree ? stamp.marker : null,
  paid_at_key: isFree ? stamp.dayKey : null,
});

/**
 * The bill of one traveller's confirmed application: the earlier bill when it is settled, else a new one. The new bill has the application's key, so
 * two devices that confirm together write the same bill. A draft changes the bill that waits for its payment, but never makes a new one. Without the
 * remote configuration there is no bill, since only the configuration says where to pay.
 */
export function applicationBill(
  earlier: Invoice | null,
  { status, transaction_status }: { status: Status; transaction_status: Status | null },
  build: VisaBuild,
): Invoice | null {
  const { save, stamp, headerKey, costs } = build;
  const { edition, form, config, isFinal } = save;
  if (!config || !form.visaType || !isBilled(save, earlier)) return null;
  if (earlier && isSettled(earlier)) return earlier;
  const isFree = isFinal && !isPaidInForm(form);
  const payment = edition === 'mainland' ? { transaction_status } : paymentOf(isFree, isFree, build);
  const bill = { ...commonPart(status, build), qty: 1, ...costs.dueFrom(form), ...payment };
  return unpaidInvoice(earlier?.visaHeaderKey === headerKey ? earlier : null, headerKey, bill, stamp);
}

/** The bill of a group, for the members whom no earlier bill covers. */
export function groupInvoice(status: Status, dues: readonly Amounts[], { open, key }: GroupBills, build: VisaBuild): Invoice {
  const { price, ...amounts } = sumAmounts(dues);
  // A bill that a declaration made also names the price, which has changed with the members.
  const corrected = open?.price != null && { price };
  const isFree = build.save.isFinal && hasNothingToPay(build.members);
  const payment = paymentOf(isFree, isFree || build.isGroupHandedIn, build);
  return unpaidInvoice(open, key, { ...commonPart(status, build), qty: dues.length, ...amounts, ...corrected, ...UNPAID, ...payment }, build.stamp);
}
