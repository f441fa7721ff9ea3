import type { FormValues } from '@/shared/domain/forms/formValues';
import { type Amounts, costsIn, payersOf, type CostSituation, sumAmounts } from '@/shared/domain/bills/amounts';
import type { VisaTypeObj } from '@/shared/domain/records/references';
import { fullName } from '@/shared/domain/travellers/travellerNames';

export interface Charge extends Amounts {
  key: string;
  /** The member of a group for whom it is. */
  name: string;
  visaType: VisaTypeObj | null | undefined;
}

/** What the visas of a form cost: the sums that its rows and its bill get. */
export function paymentAmounts(form: FormValues, situation: CostSituation): { charges: Charge[]; total: number } {
  const { dueFrom } = costsIn(situation);
  const charges = payersOf(form).map((payer, index) => {
    return { key: `${index}`, name: fullName(form.members?.[index] ?? {}), visaType: payer.visaType, ...dueFrom(payer) };
  });
  return { charges, total: sumAmounts(charges).total_amount };
}
