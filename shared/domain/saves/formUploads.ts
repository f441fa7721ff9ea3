import { keysOf } from '@/shared/utilities/fields';
import { DECLARED } from '../records/arrival';
import { file } from '../records/fields';
import type { AttachmentFile, FileData } from '../records/files';
import { TRAVELLER } from '../records/traveller';
import { VISA_TRIP } from '../records/trip';
import type { Stored } from '../records/values';
import { UnsentFiles } from '../forms/saveRefusal';

/**
 * Uploads the files that are still on the device. The result has one entry for each file, in the same order: a file that was uploaded before stays as
 * it is, and a failed upload gives null.
 */
export type Upload = (files: readonly AttachmentFile[]) => Promise<readonly (FileData | null)[]>;

const QUESTIONS = { ...VISA_TRIP, ...TRAVELLER, ...DECLARED };

/** The questions that are answered with a single file. */
export type SingleFile = { [Field in keyof typeof QUESTIONS]: (typeof QUESTIONS)[Field] extends typeof file ? Field : never }[keyof typeof QUESTIONS];

const SINGLE_FILES = keysOf(QUESTIONS).filter((field): field is SingleFile => QUESTIONS[field] === file);

type FormFiles = Stored<Record<SingleFile, AttachmentFile> & { refOtherDocumentsFiles: (AttachmentFile | null)[] }>;

export type UploadedFiles = Record<SingleFile, FileData | null> & { refOtherDocumentsFiles: FileData[] };

async function uploadAll(files: readonly (AttachmentFile | null | undefined)[], upload: Upload): Promise<FileData[]> {
  const present = files.filter((file) => file != null);
  const uploaded = present.length > 0 ? await upload(present) : [];
  const unsent = present.filter((_, index) => !uploaded[index]);
  if (unsent.length > 0) throw new UnsentFiles(unsent);
  return uploaded.filter((file) => file !== null);
}

/**
 * Uploads the files of a form one after the other, which works better on a weak connection than all at once. Rejects when an upload fails: no record
 * ever names a file that only this device has.
 */
export async function uploadFormFiles(form: FormFiles, upload: Upload): Promise<UploadedFiles> {
  const refOtherDocumentsFiles = await uploadAll(form.refOtherDocumentsFiles ?? [], upload);
  const singles: Partial<UploadedFiles> = {};
  for (const field of SINGLE_FILES) {
    const [file] = await uploadAll([form[field]], upload);
    singles[field] = file ?? null;
  }
  return { refOtherDocumentsFiles, ...singles } as UploadedFiles;
}
