import { openStore } from '@/platform/kv';
import { langT, type LanguageCode } from './languages';
import { en, type TextKey, type Texts } from './texts/en';

export type { LanguageCode };

const STORED_LANGUAGE = 'language';

/** A language's texts are fetched when it is first needed: together they outweigh the first screen. */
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

/** The language that the traveller chose on this device, if they ever did. */
function getLanguage(): LanguageCode | undefined {
  // A code of another version passes through: its texts are then English.
  return (openStore().getText(STORED_LANGUAGE) || undefined) as LanguageCode | undefined;
}

/** The language in force: one for the whole process. */
export const i18n: { locale: LanguageCode } = { locale: getLanguage() ?? langT.en };

/** Makes a language's texts ready for lookups. While they are out of reach, lookups answer in English. */
export async function loadTexts(code: LanguageCode): Promise<void> {
  if (tables.has(code) || !Object.hasOwn(TRANSLATIONS, code)) return;
  try {
    tables.set(code, await TRANSLATIONS[code]());
  } catch {
    // A browser without a connection; the next call tries again.
  }
}

/** Keeps the choice on the device, and answers in that language from the moment its texts are ready. */
export async function setLanguage(code: LanguageCode): Promise<void> {
  openStore().set(STORED_LANGUAGE, code);
  await loadTexts(code);
  // Unless another choice has come in the meantime.
  if (getLanguage() === code) i18n.locale = code;
}

/** The text of a key in the language in force. Look it up while drawing: a kept text doesn't follow a change. */
export function strings(key: TextKey): string {
  return (tables.get(i18n.locale) ?? en)[key];
}

/** The same for a key that comes from data. One that no table has gives a text containing "[missing". */
export function stringsOf(key: string): string {
  return Object.hasOwn(en, key) ? strings(key as TextKey) : `[missing "${key}" text]`;
}

/** The same for a label that may be a key, or a text that is to be shown as it is. */
export const labelOf = (label: string): string => (Object.hasOwn(en, label) ? strings(label as TextKey) : label);

const COLONS: Partial<Record<LanguageCode, string>> = { fr: '\u00a0: ', ch: '：', japan: '：' };

/** A label before its value, "Name: ", as the language in force writes it. */
export const withColon = (label: string): string => label + (COLONS[i18n.locale] ?? ': ');
