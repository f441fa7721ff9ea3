export interface LibraryPhoto {
  id: string;
  /** An address for drawing the photo; for uploads, use `readPhotoFile`. */
  address: string;
  name: string;
  width: number;
  height: number;
}

export interface PhotoPage {
  photos: LibraryPhoto[];
  /** Pass this value as `after` to read the next page. */
  endCursor: string;
  hasNextPage: boolean;
}

/** "limited": the app may read only the photos that the person has chosen. */
export type PhotoPermission = 'undetermined' | 'granted' | 'limited' | 'denied';
