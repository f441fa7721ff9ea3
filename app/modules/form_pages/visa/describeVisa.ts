/*
 * Builds the title, facts and description for the card of a visa type in the given language, and
 * leaves out what the type doesn't have.
 */
import { generateLanguageName } from '@/shared/domain/languageTexts';
import type { VisaType } from '@/shared/domain/records/references';
import { entriesText } from '@/shared/domain/visas/visaTexts';
import { isExemption } from '@/shared/domain/visas/visaTypeOffers';
import { strings } from '@/shared/i18n/catalogue';
import type { LanguageCode } from '@/shared/i18n/languages';
import { lengthOfStay } from './stayTexts';

/** The texts on the card of a visa. */
export function describeVisa(visaType: VisaType, language: LanguageCode, showsLength = true) {
  const name = generateLanguageName(language, visaType);
  // Empty facts are filtered out before joining, so the dot appears just between two facts. A
  // description missing in the language falls back to English, then to an empty text.
  return {
    title: isExemption(visaType) || !visaType.code ? name : `${name} (${strings('Visa')} ${visaType.code})`,
    facts: [showsLength && visaType.duration && lengthOfStay(visaType, language), entriesText(visaType)].filter(Boolean).join(' · '),
    description: visaType[`description_${language}`] ?? visaType.description_en ?? '',
  };
}
