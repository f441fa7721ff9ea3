import { occupationRows, type RecordRow, recordRows } from '@/shared/domain/recordRows';
import type { Profile } from '@/shared/domain/records/traveller';
import { strings } from '@/shared/i18n/catalogue';
import type { LanguageCode } from '@/shared/i18n/languages';

/** What a passport says, and what its holder does. */
export const passportRows = (profile: Profile, language: LanguageCode): RecordRow[] => [
  ...recordRows(profile, language, 'surname', 'givenName', 'sex', 'dateOfBirth', 'CountryPlaceofBirth', 'NationalityCitizenship', 'passportNo', 'datePSExpire'),
  ...occupationRows(profile, language),
];

/** How the traveller is reached. */
export function contactRows(profile: Profile, language: LanguageCode): RecordRow[] {
  const { socialOption, socialText, phoneCountryCode } = profile;
  const code = phoneCountryCode?.callingCode;
  return [
    [strings('SocialMedia'), [socialOption?.text, socialText].filter(Boolean).join(' · ')],
    [strings('CountryRegionCode'), code && `+${code}`],
    ...recordRows(profile, language, 'PersonalContact', 'email'),
  ];
}
