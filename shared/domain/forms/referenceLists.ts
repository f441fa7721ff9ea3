/*
 * Names the lists that forms choose from, gives their records one shared type, and picks the text
 * that shows a record. The list type decides which name fields are read, since the lists fill
 * different ones. Outside the telephone list, a record without a name to show gives an empty text
 * instead of undefined.
 */
import { langT, type LanguageCode } from '@/shared/i18n/languages';
import { generateLanguageName } from '../languageTexts';
import type { AirlineObj, CityObj, CountryObj, GeoObj, HotelObj, NamedOptionObj, PassportTypeObj, PortObj } from '../records/references';
import type { Stored } from '../records/values';
import type { Status } from '../statuses/statuses';

/** The server's lists from which forms choose a record. */
const LIST_DATA_TYPE = {
  HOMES: 'HOMES',
  CARRIER_CODES: 'CARRIER_CODES',
  GEO_COUNTRIES: 'GEO_COUNTRIES',
  GEO_PROVINCE: 'GEO_PROVINCE',
  GEO_DISTRICT: 'GEO_DISTRICT',
  GEO_COMMUNE: 'GEO_COMMUNE',
  GEO_VILLAGE: 'GEO_VILLAGE',
  GEO_CITY: 'GEO_CITY',
  GOOD_UNIT: 'GOOD_UNIT',
  GOOD_CURRENCY: 'GOOD_CURRENCY',
  TRAVEL_PURPOSE: 'TRAVEL_PURPOSE',
  OCCUPATION: 'OCCUPATION',
  PORT_OF_ENTRY: 'PORT_OF_ENTRY',
  PASSPORT_TYPE: 'PASSPORT_TYPE',
  PHONE_COUNTRIES: 'PHONE_COUNTRIES',
} as const;

/**
 * A key added to the table above is a valid list type at once; getOptionTitle handles it by its
 * default case until it has its own.
 */
export type ListDataType = keyof typeof LIST_DATA_TYPE;

/** A record of any of the lists. Each list fills only some of the fields. */
export type ReferenceOption = CountryObj &
  CityObj &
  GeoObj &
  PortObj &
  AirlineObj &
  HotelObj &
  NamedOptionObj &
  PassportTypeObj &
  Stored<{
    status: Status;
    /** Search terms in capitals. */
    keywords: string[];
    isDefault: boolean;
    text: string;
    displayName: string;
    name_plural: string;
    symbol: string;
    rounding: number;
    abbreviation: string;
    callingCode: string;
  }>;

/** The text by which a list shows a record. Cities have their own: `cityName`. */
export function getOptionTitle(listType: ListDataType | undefined, option: ReferenceOption, language: LanguageCode = 'en'): string {
  const isKhmer = language === langT.kh;
  switch (listType) {
    case 'PHONE_COUNTRIES':
      return `${option.name ?? ''}  (+${option.callingCode ?? ''})`;
    case 'GEO_COUNTRIES':
      // A name missing in the chosen language gives an empty title, not the name in the other
      // language.
      return (isKhmer ? option.kh_short_name : option.en_short_name) ?? '';
    case 'GEO_PROVINCE':
      return (isKhmer ? option.name : option.en_name) ?? '';
    case 'PASSPORT_TYPE':
    case 'PORT_OF_ENTRY':
    case 'TRAVEL_PURPOSE':
    case 'OCCUPATION':
      return generateLanguageName(language, option) || option.name || '';
    default:
      // The first non-empty name wins, whatever the language: with an empty en_name and only text
      // 'kg' filled, the title is 'kg'.
      return option.en_name || option.en_short_name || option.name_en || option.en_nationality || option.text || option.name || '';
  }
}
