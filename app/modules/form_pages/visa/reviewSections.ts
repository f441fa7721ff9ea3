/*
 * Turns a form's values into the titled groups of label and answer that the review page lists. The
 * values pass through recordRows with the field names for each group, and the journey's field
 * names depend on the values themselves. Only the edition and whether the form belongs to a group
 * member change which rows appear.
 */
import type { FormValues } from '@/shared/domain/forms/formValues';
import type { Edition } from '@/shared/domain/edition';
import { generateLanguageName } from '@/shared/domain/languageTexts';
import { addressLabels, journeyLabels, type RecordRow, recordRows } from '@/shared/domain/recordRows';
import { strings } from '@/shared/i18n/catalogue';
import type { LanguageCode } from '@/shared/i18n/languages';
import type { TextKey } from '@/shared/i18n/texts/en';

/** A group of answers on the review page. */
interface ReviewSection {
  title: TextKey;
  rows: RecordRow[];
}

/**
 * An option without an English name doesn't count as chosen, so the typed purpose stands in for
 * it.
 */
const purpose = ({ travelPurposeOption, travelPurpose }: FormValues, language: LanguageCode) =>
  travelPurposeOption?.name_en ? generateLanguageName(language, travelPurposeOption) : travelPurpose;

/** The answers on the review page. A member of a group sees only their own, since the journey belongs to the group. */
export function reviewSections(
  values: FormValues,
  { isMember, edition, language }: { isMember: boolean; edition: Edition; language: LanguageCode },
): [ReviewSection, ...ReviewSection[]] {
  const { socialText, socialOption } = values;
  const person = ['surname', 'givenName', 'sex', 'dateOfBirth', 'CountryPlaceofBirth', 'NationalityCitizenship', 'passportNo'] as const;
  const document = edition === 'global' ? 'Traveldocumenttype' : 'Passporttype';
  const messenger: RecordRow[] = socialText ? [[strings('SocialMedia'), socialOption?.text]] : [];
  // Built for members too, but left out of their result below.
  const trip: ReviewSection[] = [
    { title: 'modeTravel', rows: [[strings('travelPurpose'), purpose(values, language)], ...recordRows(values, language, ...journeyLabels(values))] },
    { title: 'AddressInDoreduru', rows: recordRows(values, language, ...addressLabels(values)) },
  ];
  // Passport and contact sections are unconditional, which keeps the promise of the return type
  // that the list is never empty.
  return [
    { title: 'PassportDetail', rows: recordRows(values, language, ...person, document, 'datePSExpire') },
    { title: 'ContactDetail', rows: [...messenger, ...recordRows(values, language, 'CountryRegionCode', 'PersonalContact', 'email')] },
    ...(isMember ? [] : trip),
  ];
}
