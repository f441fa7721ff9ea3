import { text } from '../columns';

/** An item's name in each language. */
export const languageNames = {
  name_ch: text,
  name_en: text,
  name_es: text,
  name_fr: text,
  name_japan: text,
  name_kh: text,
  name_korea: text,
  name_thai: text,
  name_viet: text,
};
