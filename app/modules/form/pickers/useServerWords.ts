import type { ListDataType } from '@/shared/domain/forms/referenceLists';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { CountriesDAO } from '@/storage/DBLocal';
import { useRows } from '@/storage/useRows';
import { englishCity } from './everydayNames';
import { recordName } from './recordName';
import { lettersOf } from './searchRecords';

/**
 * What somebody has typed, as the server's list has it. Its cities, and the countries to which they belong, have only English names, so the name of a
 * country in the reader's language and the Chinese name of a city are translated.
 */
export function useServerWords(listType: ListDataType, typed: string): string {
  const { language } = useHookLanguage();
  const countries = useRows(CountriesDAO, listType === 'GEO_CITY' ? {} : null);
  const wanted = lettersOf(typed);
  if (listType !== 'GEO_CITY' || !wanted) return typed;
  const country = countries?.find((row) => lettersOf(recordName(row, language)) === wanted);
  return englishCity(typed.trim()) ?? country?.en_short_name ?? typed;
}
