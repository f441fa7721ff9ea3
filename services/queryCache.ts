import { defaultShouldDehydrateQuery, type Query, QueryClient, useInfiniteQuery as useInfiniteQueryOf, useQuery as useQueryOf } from '@tanstack/react-query';
import { createSyncStoragePersister } from '@tanstack/query-sync-storage-persister';
import { persistQueryClient } from '@tanstack/react-query-persist-client';
import { clientStorage, KEPT_ANSWERS } from './keyValue';
import { onPersonLeft } from './session/events';

export { keepPreviousData } from '@tanstack/react-query';

/**
 * What the server has answered, also before a restart. The first screen asks nothing of it:
 * it comes with the first that does, so no component stands around the app for it.
 */
const queryClient = new QueryClient();

const [, restored] = persistQueryClient({
  queryClient,
  persister: createSyncStoragePersister({ storage: clientStorage, key: KEPT_ANSWERS }),
  // What is forgotten as soon as nobody looks at it isn't written down either.
  dehydrateOptions: { shouldDehydrateQuery: (query: Query) => query.options.gcTime !== 0 && defaultShouldDehydrateQuery(query) },
});
// What can't be read is dropped.
restored.catch(() => {});
onPersonLeft(() => void queryClient.resetQueries());

export const useQuery = ((options: Parameters<typeof useQueryOf>[0]) => useQueryOf(options, queryClient)) as typeof useQueryOf;
export const useInfiniteQuery = ((options: Parameters<typeof useInfiniteQueryOf>[0]) => useInfiniteQueryOf(options, queryClient)) as typeof useInfiniteQueryOf;
