import type { OfficerContact } from '@/shared/domain/records/places';
import { date, flag, json, number, required, text } from '../columns';
import { defineTable } from '../defineTable';

/** The officers who can be called, for all stations that somebody has opened. */
export const policeStationContacts = defineTable<OfficerContact>()('police_station_contacts', {
  key: required(text),
  updated_at: date,
  police_stations_key: text,
  position: json,
  police_role: json,
  name: text,
  phone_line: text,
  files: text,
  position_id: { ...number, from: 'position.id' },
  /** The server no longer has this record. */
  isDeleted: flag,
});
