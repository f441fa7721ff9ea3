import { daysBetween, formatFormDate } from '@/shared/utilities/dates';
import { pickFields } from '@/shared/utilities/fields';
import type { Edition } from './edition';
import type { GoodDeclaration } from './records/arrival';
import type { VisaOptionObj } from './records/movement';
import type { AirlineObj, CityObj, GeoObj, HotelObj, NamedOptionObj, PortObj, StayLimit, VisaTypeObj } from './records/references';
import type { VisaMovement } from './records/visa';
import type { ReferenceOption } from './referenceLists';
import { findVisaOption } from './visaOptions';

/**
 * Items of reference lists come with whatever their source gives. Records keep
 * them in the fixed shapes made here; a missing item stays null.
 */

type Nothing = null | undefined;

export const toTravelPurposeAndOccupation = (item: NamedOptionObj | Nothing): NamedOptionObj | null =>
  item ? pickFields(item, 'key', 'name_kh', 'name_en', 'name_ch', 'name_japan', 'name_korea', 'name_thai', 'name_viet', 'name_fr', 'order') : null;

/** A province, district, commune or village. */
export function toGeoObj(area: (GeoObj & { id?: string | number | null }) | Nothing): GeoObj | null {
  if (!area) return null;
  const { key, name, en_name, geo_id, id, geo_prefix } = area;
  return { key, name, en_name: en_name || null, geo_id: geo_id || id, geo_prefix: geo_prefix || null };
}

export const toCityObj = (city: CityObj | Nothing): CityObj | null => (city ? pickFields(city, 'city', 'country', 'id', 'key', 'lat', 'lng') : null);

export const toPortOfEntry = (port: PortObj | Nothing): PortObj | null => (port ? pickFields(port, 'key', 'code', 'name', 'name_en') : null);

/** An airline without an id counts as none. */
export const toCarrierCode = (airline: AirlineObj | Nothing): AirlineObj | null =>
  airline?.id ? pickFields(airline, 'id', 'name', 'country', 'iata', 'icao', 'alias') : null;

export const toAccommodationHotelObj = (hotel: HotelObj | Nothing): HotelObj | null =>
  hotel ? pickFields(hotel, 'id', 'key', 'name', 'owner_id', 'province') : null;

/** The unit of declared goods. */
export const toUnitObj = (unit: ReferenceOption | Nothing): GoodDeclaration['unit'] => (unit ? pickFields(unit, 'key', 'text', 'code') : null);

/** The currency of declared goods; a record even for nothing. */
export const toCurrencyObj = (currency: ReferenceOption | Nothing): NonNullable<GoodDeclaration['currency']> =>
  pickFields(currency, 'key', 'name', 'name_plural', 'code', 'symbol', 'rounding');

/** The mainland edition keeps fewer fields of the visa option and of the visa type. */
export function toVisaOptionObj(option: VisaOptionObj | Nothing, edition: Edition): VisaOptionObj | null {
  if (!option) return null;
  return edition === 'global'
    ? pickFields(option, 'key', 'type', 'order', 'code', 'showLength', 'is_has_visa', 'is_exemption', 'text', 'note')
    : pickFields(option, 'key', 'order', 'code', 'showLength', 'text', 'note');
}

/**
 * With a stay limit, that of the traveller's visa exemption, the lengths of
 * stay are the granted ones.
 */
export function toVisaTypeObj(visaType: VisaTypeObj | Nothing, edition: Edition, stayLimit?: StayLimit | null): VisaTypeObj | null {
  if (!visaType) return null;
  const { limit_duration_of_stay, limit_duration_of_stay_type } = stayLimit ?? visaType;
  return {
    ...(edition === 'global' && pickFields(visaType, 'type')),
    ...pickFields(visaType, 'borderVisaTypeId', 'code', 'fee_usd', 'key', 'name', 'name_en', 'name_kh', 'entry_type', 'transaction_fee'),
    duration: (stayLimit ? limit_duration_of_stay : visaType.duration) || null,
    duration_type: (stayLimit ? limit_duration_of_stay_type : visaType.duration_type) || null,
    limit_duration_of_stay: limit_duration_of_stay || null,
    limit_duration_of_stay_type: limit_duration_of_stay_type || null,
  };
}

/** The visa option of a declaration whose traveller has applied for the visa before: it names that application. */
export function toVisaObj(row: VisaMovement | Nothing, edition: Edition): VisaOptionObj | null {
  if (!row) return null;
  return {
    ...(edition === 'global' && pickFields(row, 'type')),
    ...pickFields(row, 'status', 'invoice_id'),
    visaHeaderKey: row.headerKey || null,
    visaDetailKey: row.key,
    ...pickFields(row, 'receipt_ref'),
    ...toVisaOptionObj(findVisaOption(row.visaType?.code), edition),
  };
}

/** The days of a stay, the first and the last one included; null when a date is missing. */
export function calculateDay(from: unknown, to: unknown): number | null {
  const start = formatFormDate(from);
  const end = formatFormDate(to);
  return start && end && Math.abs(daysBetween(start, end)) + 1;
}
