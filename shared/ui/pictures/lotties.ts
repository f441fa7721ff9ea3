import incomingDocument from '@/assets/animations/incoming_document.json';
import passport from '@/assets/animations/passport.json';
import uploading from '@/assets/animations/uploading.json';
import visaBadge from '@/assets/animations/visa_badge.json';

/** Vector animations, drawn with `Lottie`. */
export const LOTTIES = {
  UPLOADING: uploading,
  INCOMING_DOC: incomingDocument,
  LOTTIE_FREE: visaBadge,
  PASSPORT: passport,
} as const;
