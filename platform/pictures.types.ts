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

/** What came of a choice; nothing in both lists when the person chose none. */
export interface ChosenPictures {
  pictures: PickedPicture[];
  /** The names of chosen files that this device can't read as pictures. */
  unreadable: string[];
}

export interface PictureChoice extends PictureLimits {
  /** The person has chosen; the pictures are now made to fit. */
  onChosen?: () => void;
}

/** The factor that makes a picture fit. */
export const scaleToFit = (picture: { width: number; height: number }, { width, height = Infinity }: PictureLimits): number =>
  Math.min(1, width / picture.width, height / picture.height);

/** Reads one after the other: a phone's memory holds few at their full size. One that can't be read leaves the others be. */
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
