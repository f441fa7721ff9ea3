import { strings, withColon } from '@/shared/i18n/catalogue';
import type { Nothing } from '../records/values';
import type { TravellerDetail } from '../records/traveller';
import type { VisaMovement } from '../records/visa';
import { fullName } from '../travellers/travellerNames';
import { counter_options, isVisaOptionIn } from './visaOptionSets';
import { isInReview } from './visaProgress';

/** What travellers are told of a visa that names another passport or another name than they have now. */

/** For whom a record is. Whoever only corrected their name still has the same passport number. */
export const holderLines = (record: TravellerDetail): string =>
  [`${withColon(strings('name'))}${fullName(record) || '-'}`, `${withColon(strings('passportNo'))}${record.passportNumber || '-'}`].join('\n');

type Application = Pick<VisaMovement, 'status' | 'visaOption'> | Nothing;

/** Whether officers check the visa, and the traveller can write to them. Nobody has a chat about a visa for which they apply at the counter. */
const isCorrectable = (visa: Application): boolean => isInReview(visa) && !isVisaOptionIn(visa?.visaOption, counter_options);

/** Adds that the officers can correct a mistake in one of these visas, so that nobody pays for another. */
export const withCorrection = (text: string, ...visas: readonly Application[]): string =>
  visas.some(isCorrectable) ? `${text}\n\n${strings('correctInChat')}` : text;
