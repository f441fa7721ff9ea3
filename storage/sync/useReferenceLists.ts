import { getBackend } from '@/services/backend';
import { afterFirstParts } from '@/services/firstScreen';
import { useQuery } from '@/services/queryCache';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import type { ListDataType, ReferenceOption } from '@/shared/domain/forms/referenceLists';
import { useEdition } from '@/shared/edition';
import { quote, type Table } from '../defineTable';
import { refreshRows } from '../rows';
import { writeIfRoom } from '../store';
import { countries } from '../tables/countries';
import { passportTypes } from '../tables/passportTypes';
import { portsOfEntry } from '../tables/portsOfEntry';

const LISTS: [ListDataType, Table][] = [
  ['PASSPORT_TYPE', passportTypes],
  ['PORT_OF_ENTRY', portsOfEntry],
  ['GEO_COUNTRIES', countries],
];

/** In milliseconds: a day. */
const FRESH = 86_400_000;

async function readWhole(listType: ListDataType): Promise<ReferenceOption[]> {
  const { fetchDataSelector } = await getBackend();
  const records: ReferenceOption[] = [];
  let last: ReferenceOption | null = null;
  do {
    const page = await fetchDataSelector({ listType, pageParam: last });
    records.push(...page.results);
    last = page.next;
  } while (last);
  return records;
}

async function fillTables(lists: typeof LISTS): Promise<true> {
  await afterFirstParts();
  for (const [listType, table] of lists) {
    const records = await readWhole(listType);
    const keys = records.flatMap(({ key }) => key ?? []);
    if (!keys.length) continue;
    const withdrawn = { sql: `DELETE FROM ${quote(table.name)} WHERE key NOT IN (${keys.map(() => '?').join()})`, values: keys };
    await writeIfRoom({ statements: [withdrawn, ...refreshRows(table, records)], tables: [table.name] });
  }
  return true;
}

/**
 * Brings the lists of countries, kinds of passports and ports to the device once a day, also for guests and in the mainland edition. So they can be
 * searched in every language, and records can be read in every language.
 */
export function useReferenceLists() {
  const isSignedIn = useAuthStore(accountKeyOf) !== '';
  // For people who are signed in to the global edition, the synchronisation follows the tables that it knows.
  const isFollowed = useEdition() === 'global' && isSignedIn;
  const lists = LISTS.filter(([, { sync }]) => !(isFollowed && sync));
  useQuery({ queryKey: ['useReferenceLists', isFollowed], queryFn: () => fillTables(lists), staleTime: FRESH });
}
