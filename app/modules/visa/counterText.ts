import { billTotal } from '@/shared/domain/bills/billLines';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { strings, withColon } from '@/shared/i18n/catalogue';

/** Tells where a traveller gets a visa that they pay for on arrival, and what it costs. Whoever also applies there hears the price there. */
export function counterText(visa: Pick<VisaMovement, 'total_amount'>): string {
  const price = visa.total_amount && `${withColon(strings('price'))}${billTotal(visa)} (${strings('cash1')})`;
  return [strings('visaAtCounter'), price].filter(Boolean).join('\n');
}
