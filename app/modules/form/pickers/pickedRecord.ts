import { toCountryObj, toPhoneCountry } from '@/shared/domain/travellers/countryShapes';
import {
  toPassportType,
  toSmallObj,
  toCarrierCode,
  toCityObj,
  toGeoObj,
  toPortOfEntry,
  toTravelPurposeAndOccupation,
} from '@/shared/domain/forms/optionShapes';
import type { AirlineObj, CityObj, CountryObj, GeoObj, NamedOptionObj, PassportTypeObj, PhoneCountryCode, PortObj } from '@/shared/domain/records/references';
import type { ListDataType, ReferenceOption } from '@/shared/domain/forms/referenceLists';
import type { LanguageCode } from '@/shared/i18n/languages';

/** The shape in which a form gets a chosen record, for each list. */
export interface PickedRecords {
  HOMES: ReferenceOption;
  CARRIER_CODES: AirlineObj;
  GEO_COUNTRIES: CountryObj;
  GEO_PROVINCE: GeoObj;
  GEO_DISTRICT: GeoObj;
  GEO_COMMUNE: GeoObj;
  GEO_VILLAGE: GeoObj;
  GEO_CITY: CityObj;
  GOOD_UNIT: ReferenceOption;
  GOOD_CURRENCY: ReferenceOption;
  TRAVEL_PURPOSE: NamedOptionObj;
  OCCUPATION: NamedOptionObj;
  PORT_OF_ENTRY: PortObj;
  PASSPORT_TYPE: PassportTypeObj;
  PHONE_COUNTRIES: PhoneCountryCode;
}

type Shape = (record: ReferenceOption, language: LanguageCode) => object | null;

/** The functions that make these shapes. A list without a function here uses the short form of its records. */
const SHAPES: Partial<Record<ListDataType, Shape>> = {
  CARRIER_CODES: toCarrierCode,
  GEO_COUNTRIES: toCountryObj,
  GEO_PROVINCE: toGeoObj,
  GEO_DISTRICT: toGeoObj,
  GEO_COMMUNE: toGeoObj,
  GEO_VILLAGE: toGeoObj,
  GEO_CITY: toCityObj,
  TRAVEL_PURPOSE: toTravelPurposeAndOccupation,
  // Keeps the names in all languages, for people who read the record in another language.
  OCCUPATION: (record, language) => ({ ...toSmallObj(record, language), ...toTravelPurposeAndOccupation(record) }),
  PORT_OF_ENTRY: toPortOfEntry,
  PASSPORT_TYPE: toPassportType,
  PHONE_COUNTRIES: toPhoneCountry,
};

/** The chosen record in the shape that forms store, with its name in the language in which it was chosen. */
export function toPickedRecord(listType: ListDataType, record: ReferenceOption, language: LanguageCode): object {
  const shape = SHAPES[listType] ?? toSmallObj;
  const name = `name_${language}`;
  return { ...shape(record, language), [name]: (record as Partial<Record<string, unknown>>)[name] ?? null };
}
