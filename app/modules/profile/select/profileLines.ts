import type { TextStyle } from 'react-native';
import type { Edition } from '@/shared/domain/edition';
import type { GlyphSet } from '@/shared/domain/menus';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { strings } from '@/shared/i18n/catalogue';
import type { LanguageCode } from '@/shared/i18n/languages';
import { RobotoMonoBold } from '@/shared/ui/fonts';

/** What lists say of a traveller. */

type Traveller = Pick<TravellerDetail, 'surname' | 'givenName' | 'passportNumber' | 'passportType' | 'nationality'>;

interface Line {
  icon: string;
  set?: GlyphSet;
  value?: string | null;
  font?: TextStyle;
}

/** The surname comes first, as in passports. */
export const fullName = ({ surname, givenName }: Traveller): string => [surname, givenName].filter(Boolean).join(' ');

export function nationalityText({ nationality }: Traveller, language: LanguageCode): string {
  const { kh_nationality, en_nationality } = nationality ?? {};
  return (language === 'kh' && kh_nationality) || en_nationality || kh_nationality || '';
}

function passportTypeText({ passportType }: Traveller, language: LanguageCode): string {
  const { name, name_en } = passportType ?? {};
  return (language === 'kh' && name) || name_en || name || strings('Ordinary');
}

/** Members of groups, and the mainland edition, take less room for it. */
export function profileLines(profile: Traveller, language: LanguageCode, edition: Edition, isMember: boolean): Line[] {
  const { passportNumber, nationality } = profile;
  const type = passportTypeText(profile, language);
  const passport = { icon: 'passport', set: 'material' } as const;
  if (isMember || edition === 'mainland') {
    return [
      { ...passport, value: `${type}: ${passportNumber ?? ''}` },
      { icon: 'globe', value: nationalityText(profile, language) },
    ];
  }
  return [
    { ...passport, value: passportNumber, font: RobotoMonoBold },
    { icon: 'albums', value: type },
    { icon: 'globe', value: nationality && [nationality.en_short_name, nationality.alpha_3_code && `(${nationality.alpha_3_code})`].filter(Boolean).join(' ') },
  ];
}
