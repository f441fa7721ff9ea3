import incomingDocument from '@/assets/animations/incoming_document.json';

/** Vector animations, drawn with `Lottie`. */
export const LOTTIES = {
  UPLOADING: incomingDocument,
  INCOMING_DOC: incomingDocument,
  LOTTIE_FREE: incomingDocument,
  PASSPORT: incomingDocument,
} as const;
