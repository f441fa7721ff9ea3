import type { FormContext, FormValues } from '@/app/modules/form';
import { type Amounts, type FeeSituation, isFeeWaived, sumAmounts, visaAmounts } from '@/shared/domain/builders/amounts';
import type { VisaTypeObj } from '@/shared/domain/records/references';

export interface Charge extends Amounts {
  key: string;
  /** The member of a group for whom it is. */
  name: string;
  visaType: VisaTypeObj | null | undefined;
}

/** What the visas of a form cost: the sums that its rows and its bill get. */
export function paymentAmounts({ visaType }: FormValues, members: FormContext['memberDetailMovements'], situation: FeeSituation): { charges: Charge[]; total: number } {
  const isWaived = isFeeWaived(situation);
  const people = members.length > 0 ? members : [{ visaType }];
  const charges = people.map((person, index) => {
    const { surname, givenName } = 'surname' in person ? person : {};
    return { key: `${index}`, name: [surname, givenName].filter(Boolean).join(' '), visaType: person.visaType, ...visaAmounts(person.visaType, isWaived) };
  });
  return { charges, total: sumAmounts(charges).total_amount };
}
