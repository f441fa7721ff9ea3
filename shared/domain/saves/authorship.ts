import { formatFormDate, isTimeMarker } from '@/shared/utilities/dates';
import type { DeviceLog } from '../records/device';
import type { DayKey, ServerTimeMarker, Stored, TimeValue } from '../records/values';
import type { Status } from '../statuses/statuses';

/** Who saves, when, and on which device: the same on every record of one save. */
export interface SaveStamp {
  uid: string;
  /** Today by the server's clock. */
  dayKey: DayKey;
  marker: ServerTimeMarker;
  device: DeviceLog;
  now: Date;
  /** When new records were made, if that isn't the moment of the save. */
  created_at?: TimeValue;
}

/** Members are listed in the order in which they were entered. One save has one time, so each member gets a time that is a little later. */
export const stampOfMember = (stamp: SaveStamp, place: number): SaveStamp => ({ ...stamp, created_at: new Date(stamp.now.getTime() + place) });

type Previous = Stored<{ created_at: TimeValue; created_by: string; date_key: DayKey }> | null | undefined;

/** The first save sets who made a record and when; later saves keep both. */
export const authors = (previous: Previous, { uid, marker, created_at = marker }: SaveStamp) => ({
  // Right after a save, `created_at` may still hold the marker for the server's time, which is no date.
  created_at: (!isTimeMarker(previous?.created_at) && formatFormDate(previous?.created_at)) || created_at,
  created_by: previous?.created_by || uid,
  updated_at: marker,
  updated_by: uid,
});

/** Applications and invoices have the fields above, and also keep the day on which they were made. */
export const authorship = (previous: Previous, stamp: SaveStamp) => ({
  ...authors(previous, stamp),
  date_key: previous?.date_key || stamp.dayKey,
});

/** A record that couldn't be written, prepared for the next save: with the status that is stored, not the one that was planned. */
export const undecided = <Row extends Stored<{ status: Status; transaction_status: Status }>>(
  row: Row,
  previous: Stored<{ status: Status; transaction_status: Status }> | null | undefined,
): Row => ({ ...row, status: previous?.status, ...('transaction_status' in row && { transaction_status: previous?.transaction_status }) });

/**
 * Whether this save has built the record, and so has to store it. A record that was only read must not be stored again: that would undo changes that
 * others have made in the meantime.
 */
export const isMadeHere = (record: Stored<{ updated_at: TimeValue }> | null | undefined): boolean => isTimeMarker(record?.updated_at);
