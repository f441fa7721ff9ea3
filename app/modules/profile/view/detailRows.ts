/*
 * Builds the label and value pairs for the two cards of a profile page, mostly by naming fields
 * for the shared row builders, whose order here is the order on the page.
 */
import { occupationRows, type RecordRow, recordRows } from '@/shared/domain/recordRows';
import type { Profile } from '@/shared/domain/records/traveller';
import { strings } from '@/shared/i18n/catalogue';
import type { LanguageCode } from '@/shared/i18n/languages';

/** The passport's data, and its holder's occupation. */
export const passportRows = (profile: Profile, language: LanguageCode): RecordRow[] => [
  ...recordRows(profile, language, 'surname', 'givenName', 'sex', 'dateOfBirth', 'CountryPlaceofBirth', 'NationalityCitizenship', 'passportNo', 'datePSExpire'),
  ...occupationRows(profile, language),
];

/** The ways to reach the traveller. */
export function contactRows(profile: Profile, language: LanguageCode): RecordRow[] {
  const { socialOption, socialText, phoneCountryCode } = profile;
  const code = phoneCountryCode?.callingCode;
  // Missing parts are dropped before joining, so a lone part has no stray dot. A calling code of
  // 855 becomes +855, and without a code no bare plus sign appears.
  return [
    [strings('SocialMedia'), [socialOption?.text, socialText].filter(Boolean).join(' · ')],
    [strings('CountryRegionCode'), code && `+${code}`],
    ...recordRows(profile, language, 'PersonalContact', 'email'),
  ];
}
