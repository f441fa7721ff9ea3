import type { Invoice } from '../records/invoice';
import type { Nothing } from '../records/values';
import type { VisaMovement } from '../records/visa';
import type { BuildServices } from '../saves/buildServices';
import type { FormSave } from '../saves/formSave';
import { isHandedIn } from '../visas/visaProgress';
import type { Bills } from './groupBills';
import { isBilled, isSettled } from './invoices';

/** The bill of a traveller who is alone. Their application has only one. */

interface Rows {
  header: VisaMovement | Nothing;
  detail: VisaMovement | Nothing;
}

/** The bill that an earlier confirmation made. */
export async function readOwnBill({ header, detail }: Rows, { isFinal }: Pick<FormSave, 'isFinal'>, services: BuildServices): Promise<Invoice | null> {
  const named = detail?.invoice_id ?? header?.invoice_id;
  const headerKey = detail?.headerKey;
  return headerKey && !isHandedIn(detail) && (isFinal || named) ? services.currentInvoice(headerKey, named ?? headerKey) : null;
}

/** The bill as a save of the declaration finds it, like those of a group. `headerKey` is the key of the application that the save writes. */
export function billsOfOne(earlier: Invoice | null, headerKey: string, save: FormSave): Bills | null {
  if (!save.config || !isBilled(save, earlier) || (earlier && isSettled(earlier))) return null;
  const key = earlier?.key ?? headerKey;
  // The mainland edition's server finds a bill only by its key. In the global edition only the application's header names it.
  return { open: earlier, key, nameFor: (_row, isDue) => (isDue && save.edition === 'mainland' ? key : undefined) };
}
