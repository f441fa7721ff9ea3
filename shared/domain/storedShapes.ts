import { formatFormDate } from '@/shared/utilities/dates';
import type { Edition } from './edition';
import { keepFields, type Source } from './fields';
import type { VisaOptionObj } from './records/movement';
import type { AirlineObj, CityObj, GeoObj, HotelObj, NamedOptionObj, PortObj, StayLimit, VisaTypeObj } from './records/references';
import type { VisaMovement } from './records/visa';
import { VISA_OPTIONS_ARRAY } from './visaOptions';

/**
 * Items of reference lists come with whatever their source gives. Records keep
 * them in the fixed shapes made here; a missing item stays null.
 */

export const toTravelPurposeAndOccupation = (item: Source): NamedOptionObj | null =>
  item
    ? keepFields<NamedOptionObj>(item, [
        'key',
        'name_kh',
        'name_en',
        'name_ch',
        'name_japan',
        'name_korea',
        'name_thai',
        'name_viet',
        'name_fr',
        'order',
      ])
    : null;

/** A province, district, commune or village. */
export function toGeoObj(area: Source): GeoObj | null {
  if (!area) return null;
  const { key, name, en_name, geo_id, id, geo_prefix } = area as GeoObj & { id?: string | number };
  return { key, name, en_name: en_name || null, geo_id: geo_id || id, geo_prefix: geo_prefix || null };
}

export const toCityObj = (city: Source): CityObj | null =>
  city ? keepFields<CityObj>(city, ['city', 'country', 'id', 'key', 'lat', 'lng']) : null;

export const toPortOfEntry = (port: Source): PortObj | null =>
  port ? keepFields<PortObj>(port, ['key', 'code', 'name', 'name_en']) : null;

/** An airline without an id counts as none. */
export function toCarrierCode(airline: Source): AirlineObj | null {
  const carrier = keepFields<AirlineObj>(airline, ['id', 'name', 'country', 'iata', 'icao', 'alias']);
  return carrier.id ? carrier : null;
}

export const toAccommodationHotelObj = (hotel: Source): HotelObj | null =>
  hotel ? keepFields<HotelObj>(hotel, ['id', 'key', 'name', 'owner_id', 'province']) : null;

const VISA_OPTION = ['key', 'order', 'code', 'showLength', 'text', 'note'] as const;
const GLOBAL_VISA_OPTION = ['key', 'type', 'order', 'code', 'showLength', 'is_has_visa', 'is_exemption', 'text', 'note'] as const;

export const toVisaOptionObj = (option: Source, edition: Edition): VisaOptionObj | null =>
  option ? keepFields<VisaOptionObj>(option, edition === 'global' ? GLOBAL_VISA_OPTION : VISA_OPTION) : null;

const VISA_TYPE = [
  'borderVisaTypeId',
  'code',
  'fee_usd',
  'key',
  'name',
  'name_en',
  'name_kh',
  'entry_type',
  'transaction_fee',
  'duration',
  'duration_type',
  'limit_duration_of_stay',
  'limit_duration_of_stay_type',
] as const;

/**
 * With a stay limit, that of the traveller's visa exemption, the lengths of
 * stay are the granted ones.
 */
export function toVisaTypeObj(visaType: Source, edition: Edition, stayLimit?: StayLimit | null): VisaTypeObj | null {
  if (!visaType) return null;
  const shape = keepFields<VisaTypeObj>(visaType, edition === 'global' ? ['type', ...VISA_TYPE] : VISA_TYPE);
  if (!stayLimit) return shape;
  const { limit_duration_of_stay, limit_duration_of_stay_type } = stayLimit;
  return {
    ...shape,
    duration: limit_duration_of_stay,
    duration_type: limit_duration_of_stay_type,
    limit_duration_of_stay,
    limit_duration_of_stay_type,
  };
}

const LINKED_VISA = ['status', 'invoice_id', 'visaHeaderKey', 'visaDetailKey', 'receipt_ref'] as const;

/** The visa option of a declaration whose traveller has applied for the visa before: it names that application. */
export function toVisaObj(row: VisaMovement | null | undefined, edition: Edition): VisaOptionObj | null {
  if (!row) return null;
  const link = { ...row, visaHeaderKey: row.headerKey, visaDetailKey: row.key };
  const option = VISA_OPTIONS_ARRAY.find(({ code }) => code === row.visaType?.code);
  return {
    ...keepFields<VisaOptionObj>(link, edition === 'global' ? ['type', ...LINKED_VISA] : LINKED_VISA),
    ...toVisaOptionObj(option, edition),
  };
}

/** The calendar day as a count of days, which no change of the clocks touches. */
const dayNumber = (date: Date) => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / 86_400_000;

/** The days of a stay, the first and the last one included; null when a date is missing. */
export function calculateDay(from: unknown, to: unknown): number | null {
  const start = formatFormDate(from);
  const end = formatFormDate(to);
  return start && end && Math.abs(dayNumber(end) - dayNumber(start)) + 1;
}
