import type { PoliceStation } from '@/shared/domain/records/places';
import { date, flag, json, number, required, text } from '../columns';
import { defineTable, type RowOf } from '../defineTable';

/** Stations that somebody has seen on the map. They are kept so that the map shows them without a connection too. */
export const policeStations = defineTable<PoliceStation>()('police_stations', {
  key: required(text),
  updated_at: date,
  description: text,
  type: json,
  station_type_key: number,
  status: json,
  province: json,
  district: json,
  commune: json,
  village: json,
  map: json,
  latitude: number,
  longitude: number,
  image: json,
  phone_line1: text,
  phone_line2: text,
  created_by: json,
  keywords: json,
  type_key: { ...number, from: 'type.key' },
  status_key: { ...number, from: 'status.key' },
  province_key: { ...text, from: 'province.key' },
  /** The server no longer has this station. */
  isDeleted: flag,
});

export type PoliceStationRow = RowOf<typeof policeStations>;
