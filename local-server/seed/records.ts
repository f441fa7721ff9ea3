import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { toPlainLetters } from '@/shared/utilities/latinLetters';
import type { PlainRecord } from '../documents/types';

export type SeedRecord = PlainRecord & { key: string };

/** The codes of the app's languages, with which the names of text fields end. */
export const LANGUAGES = ['en', 'kh', 'ch', 'japan', 'korea', 'thai', 'viet', 'fr', 'es'] as const;

export type LanguageCode = (typeof LANGUAGES)[number];

/** One text in every language. */
export type Texts = Record<LanguageCode, string>;

/** The texts as the fields `name_en`, `name_kh` and so on. */
export function textFields(field: string, texts: Texts): Record<string, string> {
  return Object.fromEntries(LANGUAGES.map((language) => [`${field}_${language}`, texts[language]]));
}

/**
 * The rows of a reference list, as the back office publishes them. A row without an
 * `order` gets its place in the list.
 */
export function published<Row extends SeedRecord>(rows: Row[]) {
  return rows.map((row, index) => ({ order: index + 1, status: STATUS_OBJ_V2.ACTIVE, ...row }));
}

/**
 * The search terms of a record. A search finds the record only when the typed text, in
 * capitals, equals one of the terms. So there is a term for everything that one may have
 * typed so far, from the beginning of each word on, with accents and without.
 */
export function searchTerms(...texts: (string | undefined)[]): string[] {
  const terms = new Set(['~N/A~']);
  for (const text of texts.flatMap((written = '') => [written, toPlainLetters(written).normalize('NFC')])) {
    const capitals = text.toUpperCase().trim();
    for (const { index } of capitals.matchAll(/(?<![^\s(-])[^\s(-]/g)) {
      for (let end = index + 1; end <= capitals.length; end++) terms.add(capitals.slice(index, end).trim());
    }
  }
  return [...terms];
}

/** Rows written as a table: one line a row, cells between bars. */
export function table<Column extends string>(columns: readonly Column[], text: string): Record<Column, string>[] {
  return text
    .trim()
    .split('\n')
    .map((line) => {
      const cells = line.split('|').map((cell) => cell.trim());
      if (cells.length !== columns.length) throw new Error(`${cells.length} cells in place of ${columns.length}: ${line}`);
      return Object.fromEntries(columns.map((column, index) => [column, cells[index]])) as Record<Column, string>;
    });
}
