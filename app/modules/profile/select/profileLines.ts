/*
 * Builds the rows of icon and text that TravellerSummary draws below a name. The short form joins
 * passport number and type in one line, and the long form gives each its own.
 */
import type { TextStyle } from 'react-native';
import type { Edition } from '@/shared/domain/edition';
import type { GlyphName, GlyphSet } from '@/shared/domain/menus';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { countryName, nationalityName, plainName } from '@/shared/domain/travellers/travellerNames';
import { strings } from '@/shared/i18n/catalogue';
import type { LanguageCode } from '@/shared/i18n/languages';
import { RobotoMonoBold } from '@/shared/ui/fonts/fonts';

/** The lines about a traveller in lists. */

type Traveller = Pick<TravellerDetail, 'passportNumber' | 'passportType' | 'nationality'>;

export interface Line {
  icon: GlyphName;
  set?: GlyphSet;
  value?: string | null;
  font?: TextStyle;
}

/** Members of groups get fewer lines, and so do all travellers in the mainland edition. */
export function profileLines(profile: Traveller, language: LanguageCode, edition: Edition, isMember: boolean): Line[] {
  const { passportNumber, passportType, nationality } = profile;
  // With || an empty name also becomes the word for an ordinary passport, so the type is never
  // blank.
  const type = plainName(passportType, language) || strings('Ordinary');
  // Without "as const" both values would widen to string and no longer fit Line.
  const passport = { icon: 'passport', set: 'material' } as const;
  if (isMember || edition === 'mainland') {
    return [
      { ...passport, value: [passportNumber, type].filter(Boolean).join(' · ') },
      { icon: 'globe', value: nationalityName(nationality, language) },
    ];
  }
  // A country name "France" with code "FRA" gives "France (FRA)", and without a code just
  // "France". A missing nationality leaves the value empty but keeps the line.
  return [
    { ...passport, value: passportNumber, font: RobotoMonoBold },
    { icon: 'albums', value: type },
    {
      icon: 'globe',
      value: nationality && [countryName(nationality, language), nationality.alpha_3_code && `(${nationality.alpha_3_code})`].filter(Boolean).join(' '),
    },
  ];
}
