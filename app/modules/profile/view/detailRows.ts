import { OTHER_ORDER } from '@/shared/domain/formChoices';
import { generateLanguageName } from '@/shared/domain/languageTexts';
import type { Profile } from '@/shared/domain/records/traveller';
import { genderName, nationalityName } from '@/shared/domain/travellerNames';
import { strings } from '@/shared/i18n/catalogue';
import type { LanguageCode } from '@/shared/i18n/languages';
import { readDay } from '@/shared/utilities/dates';
import { toSQLDate } from '@/shared/utilities/dateTexts';

type Row = readonly [label: string, value: string | null | undefined];

/** What a passport says, and what its holder does. */
export function passportRows(profile: Profile, language: LanguageCode): Row[] {
  const { surname, givenName, gender, birthCountry, nationality, passportNumber, occupation, occupationOption } = profile;
  const day = (value: unknown) => toSQLDate(value, true, language === 'kh');
  const typedOccupation: Row = [`${strings('occupation')} (${strings('Others')})`, occupation];
  const isTyped = occupationOption ? occupationOption.order === OTHER_ORDER : occupation;
  return [
    [strings('surname'), surname],
    [strings('givenName'), givenName],
    [strings('sex'), genderName(gender, language)],
    [strings('dateOfBirth'), day(readDay(profile.dob_key, profile.dateOfBirth))],
    [strings('CountryPlaceofBirth'), birthCountry?.en_short_name],
    [strings('NationalityCitizenship'), nationalityName(nationality, language)],
    [strings('passportNo'), passportNumber],
    [strings('datePSExpire'), day(readDay(profile.passportExpiryKey, profile.passportExpiry))],
    ...(occupationOption ? [[strings('occupation'), generateLanguageName(language, occupationOption)] as const] : []),
    ...(isTyped ? [typedOccupation] : []),
  ];
}

/** How the traveller is reached. */
export function contactRows({ socialOption, socialText, phoneCountryCode, phoneNumber, email }: Profile): Row[] {
  const code = phoneCountryCode?.callingCode;
  return [
    [strings('SocialMedia'), [socialOption?.text, socialText].filter(Boolean).join(' · ')],
    [strings('CountryRegionCode'), code && `+${code}`],
    [strings('PersonalContact'), phoneNumber],
    [strings('email'), email],
  ];
}
