import { logFailure } from '@/platform/logFailure';
import { type EntryNames, useEntryNames } from '@/shared/i18n/entryNames';
import { LANGUAGES, type LanguageCode } from '@/shared/i18n/languages';
import type { Table } from './defineTable';
import { select } from './query';
import { repeatable } from './repeatable';
import { onTablesChanged, readSql } from './store';
import { countries } from './tables/countries';
import { passportTypes } from './tables/passportTypes';
import { portsOfEntry } from './tables/portsOfEntry';

type Column = (language: LanguageCode) => string;

const named: Column = (language) => `name_${language}`;

/** The tables whose names are looked up, and the columns with the names. */
const TABLES: [Table, Column][] = [
  [countries, (language) => `${language}_short_name`],
  [passportTypes, named],
  [portsOfEntry, named],
];

/** Records keep the names in the other two languages themselves. */
const LOOKED_UP = LANGUAGES.map(({ code }) => code).filter((code) => code !== 'en' && code !== 'kh');

/** Makes the names in the tables known to all screens, now and after each change of these tables. */
export function followEntryNames(): () => void {
  let last = '';
  const update = repeatable(async () => {
    try {
      const lists = await Promise.all(TABLES.map(([table, column]) => readSql<Record<string, string>>(select(table, {}, ['key', ...LOOKED_UP.map(column)]))));
      const text = JSON.stringify(lists);
      if (text === last) return;
      last = text;
      const namesIn = (language: LanguageCode) =>
        lists.flatMap((rows, index) => {
          const column = TABLES[index]![1](language);
          return rows.flatMap((row): [string, string][] => (row[column] ? [[row.key!, row[column]]] : []));
        });
      // A sign-out empties the tables until they are filled again. The names stay meanwhile.
      const known = useEntryNames.getState();
      const merged = LOOKED_UP.map((language) => [language, new Map([...(known[language] ?? []), ...namesIn(language)])]);
      useEntryNames.setState(Object.fromEntries(merged) as EntryNames);
    } catch (error) {
      logFailure('The names of countries and ports cannot be read', error);
    }
  });
  void update();
  return onTablesChanged((changed) => {
    if (TABLES.some(([{ name }]) => changed.includes(name))) void update();
  });
}
