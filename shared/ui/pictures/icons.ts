import { IMAGES } from './images';

/** Small flags. The chat also looks here for the picture of a file type. */
export const ICONS = {
  DOREDURU: IMAGES.DOREDURU,
  ENGLAND: IMAGES.ENGLAND,
  CHINA: IMAGES.CHINESE_FLAG,
} as const;
