import { openStore } from '@/platform/kv';
import { langT, type LanguageCode } from './languages';
import { en, type TextKey, type Texts } from './texts/en';

export type { LanguageCode };

const STORED_LANGUAGE = 'language';

/** The texts of a language are fetched when they are first needed, because those of all languages are larger than the first screen. */
const TRANSLATIONS: Record<LanguageCode, () => Promise<Texts>> = {
  en: async () => en,
  kh: async () => (await import('./texts/kh')).kh,
  ch: async () => (await import('./texts/ch')).ch,
  japan: async () => (await import('./texts/japan')).japan,
  korea: async () => (await import('./texts/korea')).korea,
  thai: async () => (await import('./texts/thai')).thai,
  viet: async () => (await import('./texts/viet')).viet,
  fr: async () => (await import('./texts/fr')).fr,
  es: async () => (await import('./texts/es')).es,
};

const tables = new Map<string, Texts>();

/** The language that somebody has chosen on this device; undefined when nobody has. */
function getLanguage(): LanguageCode | undefined {
  // A code that only another version of the app knows isn't refused. The texts are then English.
  return (openStore().getText(STORED_LANGUAGE) || undefined) as LanguageCode | undefined;
}

/** The current language of the whole app. */
export const i18n: { locale: LanguageCode } = { locale: getLanguage() ?? langT.en };

/** Fetches the texts of a language. If this fails, the texts are English until a later call succeeds. */
export async function loadTexts(code: LanguageCode): Promise<void> {
  if (tables.has(code) || !Object.hasOwn(TRANSLATIONS, code)) return;
  try {
    tables.set(code, await TRANSLATIONS[code]());
  } catch {
    // The browser has no connection. The next call tries again.
  }
}

/** Stores the chosen language on the device, and changes to it when its texts have loaded. */
export async function setLanguage(code: LanguageCode): Promise<void> {
  openStore().set(STORED_LANGUAGE, code);
  await loadTexts(code);
  // Somebody may have chosen another language meanwhile.
  if (getLanguage() === code) i18n.locale = code;
}

/** The text for a key in the current language. Call it while drawing, because a stored text doesn't change with the language. */
export function strings(key: TextKey): string {
  return (tables.get(i18n.locale) ?? en)[key];
}

/** Like `strings`, for a key that comes from data. An unknown key gives a text with "[missing". */
export function stringsOf(key: string): string {
  return Object.hasOwn(en, key) ? strings(key as TextKey) : `[missing "${key}" text]`;
}

/** Like `strings`, for a label that may be a key. Any other label is shown as it is. */
export const labelOf = (label: string): string => (Object.hasOwn(en, label) ? strings(label as TextKey) : label);

const COLONS: Partial<Record<LanguageCode, string>> = { fr: '\u00a0: ', ch: '：', japan: '：' };

/** Adds a colon to the label before a value, "Name: ", as is usual in the current language. */
export const withColon = (label: string): string => label + (COLONS[i18n.locale] ?? ': ');
