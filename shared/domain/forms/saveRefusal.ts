import { strings } from '@/shared/i18n/catalogue';
import type { FormValues } from './formValues';
import type { AttachmentFile } from '../records/files';

/** A form can't be saved as it is: the text tells the person why, and what to do. */
export class SaveRefusal extends Error {
  constructor(
    text: string,
    /** The values that the form changes after the refusal. */
    readonly changes: (values: FormValues) => FormValues = () => ({}),
  ) {
    super(text);
  }
}

/** Names the files that weren't uploaded, and asks the traveller to send them again. */
export const unsentText = (files: readonly AttachmentFile[]): string =>
  [strings('documentsNotSent'), ...files.map(({ name }) => name || strings('files'))].join('\n');

/** The next try sends only these files: the others are already on the server. */
export class UnsentFiles extends SaveRefusal {
  constructor(readonly files: readonly AttachmentFile[]) {
    super(unsentText(files));
  }
}
