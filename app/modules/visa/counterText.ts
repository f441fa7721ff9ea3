import { billTotal } from '@/shared/domain/bills/billLines';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isPaidAtCounter } from '@/shared/domain/visas/counterVisa';
import { strings, withColon } from '@/shared/i18n/catalogue';

/** Tells where a traveller gets a visa that is issued on arrival, and what it costs. Whoever also applies there hears the price there. */
export function counterText(visa: VisaMovement): string {
  if (!isPaidAtCounter(visa)) return strings('directionDescription2');
  const price = visa.total_amount && `${withColon(strings('price'))}${billTotal(visa)} (${strings('cash1')})`;
  return [strings('visaAtCounter'), price].filter(Boolean).join('\n');
}
