import type { AttachmentFile } from '../domain/records/files';
import type { PoliceStation, Temple } from '../domain/records/places';

/** A sight, as a list or a map has it. */
export interface TempleParams {
  data: Temple;
}

export interface TemplePhotosParams {
  data?: readonly AttachmentFile[] | null;
  title?: string | null;
}

/** Looks for a station, and hands it back. */
export interface StationSearchParams {
  callback(station: PoliceStation): void;
}

/** A film of the video site. */
export interface VideoParams {
  data: {
    /** Its address there. */
    youtubeId?: string | null;
    name?: string | null;
  };
}
