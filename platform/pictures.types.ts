import type { PickedFile } from './files.types';

export interface PickedPicture extends PickedFile {
  width: number;
  height: number;
}

/** The picture is made to fit, never enlarged. The quality goes from 0 to 1. */
export interface PictureLimits {
  width: number;
  height?: number;
  quality: number;
}

export interface PictureChoice extends PictureLimits {
  /** The person has chosen; the pictures are now made to fit. */
  onChosen?: () => void;
}

/** The factor that makes a picture fit. */
export const scaleToFit = (picture: { width: number; height: number }, { width, height = Infinity }: PictureLimits): number =>
  Math.min(1, width / picture.width, height / picture.height);
