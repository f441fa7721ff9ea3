import { logFailure } from '@/platform/logFailure';
import { askServer } from '@/services/backend/askServer';
import type { PoliceStation } from '@/shared/domain/records/places';
import { useMapStore } from '../records/mapStore';
import { remember, StationDAO } from '../records/knownStations';

const MOST = 15;

const findStations = askServer({
  global: ({ limit, policeStationRef, readRows, where }, keyword: string) =>
    readRows<PoliceStation>(policeStationRef(), where('keywords', 'array-contains', keyword), limit(MOST)),
});

const findKnownStations = (keyword: string) =>
  StationDAO.get({
    where: [
      ['isDeleted', '!=', true],
      ['keywords', 'contains', JSON.stringify(keyword)],
    ],
    take: MOST,
  });

/** The number of the latest search. Answers to earlier searches are ignored. */
let latest = 0;

/** Searches for stations by a whole keyword. Without a connection it searches those that this device knows. */
export async function onSearch(text: string): Promise<void> {
  const search = ++latest;
  const { action } = useMapStore.getState();
  const keyword = text.toUpperCase();
  action.setLoadingSearch(true);
  try {
    const results = await findStations(keyword).then(
      (found) => {
        void remember(StationDAO, found);
        return found;
      },
      (error: unknown) => {
        logFailure('The server could not be searched', error);
        return findKnownStations(keyword);
      },
    );
    if (search === latest) action.setSearchResults(results);
  } catch (error) {
    logFailure('Known stations could not be searched', error);
  } finally {
    if (search === latest) action.setLoadingSearch(false);
  }
}

/** Removes the results, and ignores answers that are still on their way. */
export function onClearSearch(): void {
  latest += 1;
  useMapStore.setState({ searchResults: [], loadingSearch: false });
}
