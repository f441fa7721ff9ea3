export interface LibraryPhoto {
  id: string;
  /** Draws as it is; `readPhotoFile` gives the file to upload. */
  address: string;
  name: string;
  width: number;
  height: number;
}

export interface PhotoPage {
  photos: LibraryPhoto[];
  /** Where the next page begins. */
  endCursor: string;
  hasNextPage: boolean;
}

/** "limited": the person opened some photos only. */
export type PhotoPermission = 'undetermined' | 'granted' | 'limited' | 'denied';
