import type { PickedFile } from '@/platform/files.types';

const LARGEST = 10 * 1024 * 1024;

const PDF = 'application/pdf';

/** Why a document can't be attached, each with the text that says so. */
const FAULTS = {
  // Many a chooser lets through what it wasn't asked for, and some don't know what a PDF document is.
  onlyPdf: ({ name, type }: PickedFile) => type !== PDF && !/\.pdf$/i.test(name),
  emptyDocument: ({ size }: PickedFile) => size === 0,
  bigFileError: ({ size }: PickedFile) => size > LARGEST,
} as const;

const ORDER = Object.keys(FAULTS) as (keyof typeof FAULTS)[];

/** The documents that can be attached, and the names of the others by what is wrong with them. */
export function sortDocuments(documents: readonly PickedFile[]) {
  const faultOf = (document: PickedFile) => ORDER.find((fault) => FAULTS[fault](document));
  return {
    taken: documents.filter((document) => !faultOf(document)),
    leftOut: ORDER.map((fault) => [fault, documents.filter((document) => faultOf(document) === fault).map(({ name }) => name)] as const),
  };
}
