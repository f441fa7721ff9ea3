import type { FormValues } from '@/shared/domain/forms/formValues';
import { type Amounts, costsIn, payersOf, type CostSituation, sumAmounts } from '@/shared/domain/bills/amounts';
import type { VisaTypeObj } from '@/shared/domain/records/references';
import { fullName } from '@/shared/domain/travellers/travellerNames';

export interface VisaCost extends Amounts {
  key: string;
  /** The name of the group's member who needs this visa. */
  name: string;
  visaType: VisaTypeObj | null | undefined;
}

/** What the visas of a form cost. The form's rows and its bill get the same amounts. */
export function paymentAmounts(form: FormValues, situation: CostSituation): { costs: VisaCost[]; total: number } {
  const { dueFrom } = costsIn(situation);
  const costs = payersOf(form).map((payer, index) => {
    return { key: `${index}`, name: fullName(form.members?.[index] ?? {}), visaType: payer.visaType, ...dueFrom(payer) };
  });
  return { costs, total: sumAmounts(costs).total_amount };
}
