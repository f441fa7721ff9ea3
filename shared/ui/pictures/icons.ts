import { IMAGES } from './images';

/** Small flags; the chat also looks here for a file's extension. */
export const ICONS = {
  DOREDURU: IMAGES.DOREDURU,
  ENGLAND: IMAGES.ENGLAND,
  CHINA: IMAGES.CHINESE_FLAG,
} as const;
