import { strings } from '@/shared/i18n/catalogue';
import type { FormValues } from './formValues';
import type { AttachmentFile } from '../records/files';

/** A form isn't saved as it is: the text tells the person why, and what to do. */
export class SaveRefusal extends Error {
  constructor(
    text: string,
    /** What the form shows from now on. */
    readonly changes: (values: FormValues) => FormValues = () => ({}),
  ) {
    super(text);
  }
}

/** Names the files that didn't go up, and asks to send them again. */
export const unsentText = (files: readonly AttachmentFile[]): string =>
  [strings('documentsNotSent'), ...files.map(({ name }) => name || strings('files'))].join('\n');

/** What did go up isn't sent again with the next try. */
export class UnsentFiles extends SaveRefusal {
  constructor(readonly files: readonly AttachmentFile[]) {
    super(unsentText(files));
  }
}
