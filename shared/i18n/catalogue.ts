import { openStore } from '@/platform/kv';
import { langT, type LanguageCode } from './languages';
import { en, type TextKey, type Texts } from './texts/en';

export { langT, type LanguageCode };

const STORED_LANGUAGE = 'language';

const TABLES: Partial<Record<LanguageCode, Texts>> = { en };

/** The language that the traveller chose on this device, if they ever did. */
export function getLanguage(): LanguageCode | undefined {
  // A code of another version passes through: its texts are then English.
  return (openStore().getText(STORED_LANGUAGE) || undefined) as LanguageCode | undefined;
}

/** The language in force: one for the whole process. */
export const i18n: { locale: LanguageCode } = { locale: getLanguage() ?? langT.en };

/** Keeps the language on the device and answers in it from now on. */
export function setLanguage(code: LanguageCode): void {
  openStore().set(STORED_LANGUAGE, code);
  i18n.locale = code;
}

/** The text of a key in the language in force. Look it up while drawing: a kept text doesn't follow a change. */
export function strings(key: TextKey): string {
  return (TABLES[i18n.locale] ?? en)[key];
}

/** The same for a key that comes from data. One that no table has gives a text containing "[missing". */
export function stringsOf(key: string): string {
  return Object.hasOwn(en, key) ? strings(key as TextKey) : `[missing "${key}" text]`;
}
