/*
 * Hands the choice of documents to `chooseFiles`, with the MIME types joined by commas into one
 * text.
 */
import { chooseFiles } from './chooseFiles';
import type { PickedFile } from './files.types';

export type { PickedFile } from './files.types';

export const pickDocuments = ({ types, multiple }: { types: string[]; multiple?: boolean }): Promise<PickedFile[]> =>
  chooseFiles({ accept: types.join(), multiple });
