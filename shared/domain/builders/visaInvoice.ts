import type { Invoice } from '../records/invoice';
import { type Status, TRANSACTION_STATUS } from '../statuses';
import { no_payment_visa_type } from '../visaOptions';
import { amountsDue, hasNothingToPay, sumAmounts } from './amounts';
import { isSettled, unpaidInvoice } from './invoices';
import { firstOf, type VisaBuild } from './visaBuild';

/** What the payment side fills in. */
const UNPAID = { paid_by: null, paid_name: null, paid_online: null, paid_bank: null, paid_remark: null, paid_amount: null };

/**
 * The bill of a confirmed application: the earlier one when it is settled, else
 * a new one, which has the application's key: two devices that confirm it together
 * write the same. Without the remote configuration there is none, as nobody could
 * say where to pay it.
 */
export async function visaInvoice(status: Status, transactionStatus: Status | null, build: VisaBuild): Promise<Invoice | null> {
  const { save, members, services, stamp, headerKey, isFeeWaived, isGroupHandedIn, shared } = build;
  const { edition, form, config, visaHeader: header, visaDetail: detail, groupMembers = [], isFinal } = save;
  const isGroup = members.length > 0;
  if (!isFinal || !config || !(isGroup || form.visaType)) return null;

  const invoiceKey = header?.key === headerKey ? save.invoiceKey : undefined;
  const earlier = header && (await services.currentInvoice(header.key, firstOf('invoice_id', detail, header, ...groupMembers) ?? invoiceKey ?? header.key));
  if (earlier && isSettled(earlier)) return earlier;

  const { fee, total_amount } = sumAmounts(members.map((member) => amountsDue(member, isFeeWaived)));
  const amounts = isGroup ? { qty: members.length, fee, total_amount, ...UNPAID } : { qty: 1, ...amountsDue(form, isFeeWaived) };

  const isFree = isGroup ? hasNothingToPay(members) : no_payment_visa_type.includes(form.visaType?.code ?? '');
  const payment =
    edition === 'mainland' && !isGroup
      ? { transaction_status: transactionStatus }
      : {
          transaction_status: isFree || isGroupHandedIn ? TRANSACTION_STATUS.REVIEW : null,
          paid_at: isFree ? stamp.marker : null,
          paid_at_key: isFree ? stamp.dayKey : null,
        };

  const bill = {
    status,
    visaHeaderKey: headerKey,
    payment_option: shared.payment_option,
    visaType: shared.visaType,
    ...amounts,
    ...payment,
  };
  return unpaidInvoice(earlier?.visaHeaderKey === headerKey ? earlier : null, invoiceKey ?? headerKey, bill, stamp);
}
