import { formatFormDate } from '@/shared/utilities/dates';
import type { DeviceLog } from '../records/device';
import type { DayKey, ServerTimeMarker, Stored, TimeValue } from '../records/values';

/** Who saves, when and where: the same on every record of one save. */
export interface SaveStamp {
  uid: string;
  /** Today by the server's clock. */
  dayKey: DayKey;
  marker: ServerTimeMarker;
  device: DeviceLog;
}

type Previous = Stored<{ created_at: TimeValue; created_by: string; date_key: DayKey }> | null | undefined;

/** Creation is told once, by the first save of a record. */
export const authorship = (previous: Previous, { uid, dayKey, marker }: SaveStamp) => ({
  created_at: formatFormDate(previous?.created_at) ?? marker,
  created_by: previous?.created_by || uid,
  updated_at: marker,
  updated_by: uid,
  date_key: previous?.date_key || dayKey,
});
