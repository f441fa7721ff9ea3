import { pickTruthy } from '@/shared/utilities/fields';
import type { GoodDeclaration } from '../records/arrival';
import type { AirlineObj, AnswerObj, CityObj, GeoObj, HotelObj, NamedOptionObj, PassportTypeObj, PortObj } from '../records/references';
import type { KeyAndName, Nothing, Stored } from '../records/values';
import type { ReferenceOption } from './referenceLists';

/**
 * Entries of reference lists arrive with whatever fields their source has. Records keep them in the fixed shapes that are made here; a missing entry
 * stays null.
 */

/** Without a source the result is a record whose fields are all null. */
export const toPassportType = (passportType: PassportTypeObj | Nothing): PassportTypeObj =>
  pickTruthy(passportType, 'key', 'is_default', 'is_included', 'is_special', 'name', 'name_en', 'visa_types');

/** Without a source the result is a record whose fields are all null. */
export const toAnswerObj = (answer: AnswerObj | Nothing): AnswerObj =>
  pickTruthy(answer, 'key', 'answer', 'question', 'questionKey', 'question_kh', 'question_type', 'yes', 'no');

export const toKeyAndName = (option: Stored<KeyAndName> | Nothing): KeyAndName | null => (option?.key ? { key: option.key, name: option.name ?? '' } : null);

type SmallFields = Stored<
  { id: string | number; code: string; text: string; order: number; key: string; name: string } & Record<`${string}_name` | `name_${string}`, string>
>;

/** An option of a list that has no shape of its own, with the option's name in one more language. */
export function toSmallObj(option: SmallFields | Nothing, language = 'en') {
  if (!option?.key && !option?.id) return null;
  return pickTruthy(option, 'key', 'code', 'text', 'order', 'name', 'en_name', 'name_en', 'name_kh', `name_${language}`);
}

export const toTravelPurposeAndOccupation = (item: NamedOptionObj | Nothing): NamedOptionObj | null =>
  item ? pickTruthy(item, 'key', 'name_kh', 'name_en', 'name_ch', 'name_japan', 'name_korea', 'name_thai', 'name_viet', 'name_fr', 'name_es', 'order') : null;

/** A province, district, commune or village. */
export function toGeoObj(area: (GeoObj & { id?: string | number | null }) | Nothing): GeoObj | null {
  if (!area) return null;
  const { key, name, en_name, geo_id, id, geo_prefix } = area;
  return { key, name, en_name: en_name || null, geo_id: geo_id || id, geo_prefix: geo_prefix || null };
}

export const toCityObj = (city: CityObj | Nothing): CityObj | null => (city ? pickTruthy(city, 'city', 'country', 'id', 'key', 'lat', 'lng') : null);

export const toPortOfEntry = (port: PortObj | Nothing): PortObj | null => (port ? pickTruthy(port, 'key', 'code', 'name', 'name_en') : null);

/** An airline without an id counts as none. */
export const toCarrierCode = (airline: AirlineObj | Nothing): AirlineObj | null =>
  airline?.id ? pickTruthy(airline, 'id', 'name', 'country', 'iata', 'icao', 'alias') : null;

export const toAccommodationHotelObj = (hotel: HotelObj | Nothing): HotelObj | null =>
  hotel ? pickTruthy(hotel, 'id', 'key', 'name', 'owner_id', 'province') : null;

/** The unit of declared goods. */
export const toUnitObj = (unit: ReferenceOption | Nothing): GoodDeclaration['unit'] => (unit ? pickTruthy(unit, 'key', 'text', 'code') : null);

/** The currency of declared goods. Without a currency the result is a record whose fields are all null. */
export const toCurrencyObj = (currency: ReferenceOption | Nothing): NonNullable<GoodDeclaration['currency']> =>
  pickTruthy(currency, 'key', 'name', 'name_plural', 'code', 'symbol', 'rounding');
