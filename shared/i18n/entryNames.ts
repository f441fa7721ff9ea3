import { create } from 'zustand';
import type { LanguageCode } from './languages';

/** Names by the key of the entry, for each language. */
export type EntryNames = Partial<Record<LanguageCode, ReadonlyMap<string, string>>>;

/**
 * The names of countries, kinds of passports and ports of entry in the languages that records don't keep: a record has only the English and the Khmer
 * name of such an entry. `LanguageProvider` draws the screens again when names arrive.
 */
export const useEntryNames = create<EntryNames>(() => ({}));

/** The entry's name in the language; undefined for English and Khmer, and while the names aren't known. */
export const entryName = (entry: { key?: string | null } | null | undefined, language: LanguageCode): string | undefined =>
  useEntryNames.getState()[language]?.get(entry?.key ?? '');
