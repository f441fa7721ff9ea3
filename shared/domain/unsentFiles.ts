import { strings } from '../i18n/catalogue';
import type { AttachmentFile } from './records/files';

/** Names the files that didn't go up, and asks to send them again. */
export const unsentText = (files: readonly AttachmentFile[]): string =>
  [strings('documentsNotSent'), ...files.map(({ name }) => name || strings('files'))].join('\n');

/** Why a save has failed. What did go up isn't sent again with the next try. */
export class UnsentFiles extends Error {
  constructor(readonly files: readonly AttachmentFile[]) {
    super('A file could not be uploaded');
  }
}
