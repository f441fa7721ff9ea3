import type { PickedFile } from '@/platform/files.types';

const LARGEST = 10 * 1024 * 1024;

const PDF = 'application/pdf';

/** The reasons why a document can't be attached. Each has the key of the text that explains it. */
const FAULTS = {
  // Many file choosers also offer files of other kinds, and some don't know the type of a PDF document.
  onlyPdf: ({ name, type }: PickedFile) => type !== PDF && !/\.pdf$/i.test(name),
  emptyDocument: ({ size }: PickedFile) => size === 0,
  bigFileError: ({ size }: PickedFile) => size > LARGEST,
} as const;

const ORDER = Object.keys(FAULTS) as (keyof typeof FAULTS)[];

/** Separates the documents that can be attached from the others, which are named by their fault. */
export function sortDocuments(documents: readonly PickedFile[]) {
  const faultOf = (document: PickedFile) => ORDER.find((fault) => FAULTS[fault](document));
  return {
    taken: documents.filter((document) => !faultOf(document)),
    leftOut: ORDER.map((fault) => [fault, documents.filter((document) => faultOf(document) === fault).map(({ name }) => name)] as const),
  };
}
