import type { PickedFile } from './files.types';

export interface PickedPicture extends PickedFile {
  width: number;
  height: number;
}

/** A larger picture is shrunk to this size; a smaller one is never enlarged. The quality goes from 0 to 1. */
export interface PictureLimits {
  width: number;
  height?: number;
  quality: number;
}

/** The result of a choice. Both lists are empty when the person chose nothing. */
export interface ChosenPictures {
  pictures: PickedPicture[];
  /** The names of chosen files that this device can't read as pictures. */
  unreadable: string[];
}

export interface PictureChoice extends PictureLimits {
  /** Called when the person has chosen, before the pictures are shrunk. */
  onChosen?: () => void;
}

/** The factor by which a picture is shrunk to fit the limits; 1 when it fits already. */
export const scaleToFit = (picture: { width: number; height: number }, { width, height = Infinity }: PictureLimits): number =>
  Math.min(1, width / picture.width, height / picture.height);

/** Reads pictures one after the other, because a phone's memory holds only a few at full size. If one can't be read, the others still are. */
export async function readEach<File extends { name: string }>(files: readonly File[], read: (file: File) => Promise<PickedPicture>): Promise<ChosenPictures> {
  const answer: ChosenPictures = { pictures: [], unreadable: [] };
  for (const file of files) {
    try {
      answer.pictures.push(await read(file));
    } catch {
      answer.unreadable.push(file.name);
    }
  }
  return answer;
}
