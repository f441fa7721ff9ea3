import type { Invoice } from '../records/invoice';
import type { Nothing } from '../records/values';
import type { VisaMovement } from '../records/visa';
import { isHandedIn } from '../visas/visaProgress';
import type { BuildServices } from '../saves/buildServices';
import type { FormSave } from '../saves/formSave';
import { isBilled, isSettled } from './invoices';

type Row = Partial<VisaMovement>;

/** The bills of an application, as a save finds them. */
export interface Bills {
  /** The bill that can still be changed, or null. Without such a bill the save makes a new one with the key below. */
  open: Invoice | null;
  key: string;
  /** The key of the bill that a traveller's row names after the save; undefined where rows name none. `row` is the row before the save. */
  nameFor: (row: Row | Nothing, isDue: boolean) => string | null | undefined;
}

export interface GroupBills extends Bills {
  /** Whether a traveller's bill is settled. Their row may not say so yet. */
  isPaidFor: (row: Row | Nothing) => boolean;
  /** The bill that a traveller's row names. */
  billOf: (row: Row | Nothing) => Invoice | undefined;
  nameFor: (row: Row | Nothing, isDue: boolean) => string | null;
}

/**
 * Reads the bills of a group. There can be several: whoever joins after the payment, or applies again, gets another bill. Each traveller's row names
 * its bill. A bill is closed once it is settled, or once the officers have an application that is on it, as when a group pays in cash. The result is
 * null when this save makes no bill: a draft only changes a bill that is still open.
 */
export async function readGroupBills(
  headerKey: string,
  rows: readonly Row[],
  save: Pick<FormSave, 'isFinal' | 'config'>,
  services: BuildServices,
): Promise<GroupBills | null> {
  // Only the remote configuration says where to pay.
  if (!save.config || !(save.isFinal || rows.some(({ invoice_id }) => invoice_id))) return null;
  const bills = new Map<string, Invoice>();
  const read = async (key: string) => {
    const bill = bills.get(key) ?? (await services.getSelectedInvoice(key));
    if (bill) bills.set(key, bill);
    return bill;
  };
  const isClosed = (bill: Invoice) => isSettled(bill) || rows.some((row) => !row.isHeader && isHandedIn(row) && row.invoice_id === bill.key);

  for (const { invoice_id } of rows) if (invoice_id) await read(invoice_id);
  const newest = await services.currentInvoice(headerKey, headerKey);
  if (newest) bills.set(newest.key, newest);
  // The keys of new bills follow a fixed order, so two devices that confirm at the same time write the same bill.
  let key = headerKey;
  for (let place = 2, bill = await read(key); bill && isClosed(bill); place += 1, bill = await read(key)) key = `${headerKey}-${place}`;

  const open = [...bills.values()].find((bill) => !isClosed(bill)) ?? null;
  if (!isBilled(save, open)) return null;
  const billOf = (row: Row | Nothing) => bills.get(row?.invoice_id ?? '');
  const isPaidFor = (row: Row | Nothing) => {
    const bill = billOf(row);
    return bill !== undefined && isSettled(bill);
  };
  return {
    open,
    key: open?.key ?? key,
    billOf,
    isPaidFor,
    nameFor: (row, isDue) => (isDue ? (open?.key ?? key) : ((isHandedIn(row) || isPaidFor(row)) && row?.invoice_id) || null),
  };
}
