import type { AttachmentFile } from '../domain/records/files';
import type { PoliceStation, Temple } from '../domain/records/places';

/** A sight from a list or a map. */
export interface TempleParams {
  data: Temple;
}

export interface TemplePhotosParams {
  data?: readonly AttachmentFile[] | null;
  title?: string | null;
}

/** Searches for a station, and returns it. */
export interface StationSearchParams {
  callback(station: PoliceStation): void;
}

/** A film on the video site. */
export interface VideoParams {
  data: {
    /** The id of the film on that site. */
    youtubeId?: string | null;
    name?: string | null;
  };
}
