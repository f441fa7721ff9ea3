import { i18n, strings } from '@/shared/i18n/catalogue';
import { type LanguageCode, langT } from '@/shared/i18n/languages';
import { generateLanguageName } from '../languageTexts';
import type { VisaTypeObj } from '../records/references';
import type { Nothing } from '../records/values';
import { hasSeveralEntries, stayUnit } from './stayLimits';

export const entriesText = (visaType: Pick<VisaTypeObj, 'entry_type'> | Nothing): string =>
  strings(hasSeveralEntries(visaType) ? 'multipleEntry' : 'singleEntry');

/** "Tourist visa", but "Visa T": the word "visa" is added only where the name doesn't have it. */
export function visaName(visaType: VisaTypeObj | Nothing, language: LanguageCode): string {
  const word = strings('Visa');
  const name = generateLanguageName(language, visaType) || visaType?.name || '';
  return [word, 'visa'].some((known) => name.toLowerCase().includes(known.toLowerCase())) ? name : `${word} ${name}`.trim();
}

/** "30 Day (Single Entry)". A visa K has no limit of stay. */
export function visaStay(visaType: VisaTypeObj | Nothing): string {
  const entries = entriesText(visaType);
  if (!visaType || visaType.code === 'K') return entries;
  // Records name the unit only in English.
  const unit = i18n.locale === langT.en ? undefined : stayUnit(visaType);
  return [visaType.limit_duration_of_stay, unit ? strings(unit) : visaType.limit_duration_of_stay_type?.name, `(${entries})`].filter(Boolean).join(' ');
}
