import type { Status } from '../statuses/statuses';
import type { AttachmentFile } from './files';
import type { GeoObj } from './references';
import type { Stored, TimeValue } from './values';

/** A position in the form in which the document database keeps it. */
interface GeoPosition {
  latitude: number;
  longitude: number;
}

/** A sight of the tourism pages, `temple/<key>`. Rows of the local table have the same type. */
export type Temple = Stored<{
  title: string;
  short_title: string;
  short_description: string;
  /** The history, as HTML. */
  description: string;
  /** Practical information for visitors. */
  tour: string;
  /** A text to show as it is, not a date to read. */
  date: string;
  reign: string;
  style: string;
  religion: string;
  open_hour: string;
  photo: AttachmentFile[];
  thumbnail: AttachmentFile;
  /** The server spells the name like this. */
  auther: Stored<{ name: string; profile: AttachmentFile }>;
  /** The address of a map page to embed. */
  urlMap: string;
  /** Rows of the local table don't have this field, but `latitude` and `longitude`. */
  geo_point: GeoPosition;
  latitude: number;
  longitude: number;
  keywords: string[];
  province: GeoObj;
  status: Status;
  updated_at: TimeValue;
}> & { key: string };

/** A police, fire or hospital station, `police_stations/<id>`. */
export type PoliceStation = Stored<{
  /** Shown as the title. Without a description the title is made from the kind and the place. */
  description: string;
  /** An entry of `STATION_TYPES`. */
  type: Stored<{ key: number }>;
  /** The level of a police station, of `STATION_LEVELS`. */
  station_type_key: number;
  status: Status;
  province: GeoObj;
  district: GeoObj;
  commune: GeoObj;
  village: GeoObj;
  map: GeoPosition;
  latitude: number;
  longitude: number;
  geohash: string;
  /** In capitals. A search finds the station only by a whole keyword. */
  keywords: string[];
  image: AttachmentFile;
  phone_line1: string;
  phone_line2: string;
  created_by: Stored<{ photoUrl: string; file: AttachmentFile }>;
}> & { key: string };

/** Somebody who answers at a station, `police_station_contacts/<key>`. */
export type OfficerContact = Stored<{
  police_stations_key: string;
  /** The officers of a station are sorted by the `id` of their positions. */
  position: Stored<{ id: number; name: string }>;
  police_role: Stored<{ name: string }>;
  name: string;
  phone_line: string;
  /** The address of a photo. */
  files: string;
}> & { key: string };
