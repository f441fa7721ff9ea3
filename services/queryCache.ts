import { defaultShouldDehydrateQuery, type Query, QueryClient, useInfiniteQuery as useInfiniteQueryOf, useQuery as useQueryOf } from '@tanstack/react-query';
import { createSyncStoragePersister } from '@tanstack/query-sync-storage-persister';
import { persistQueryClient } from '@tanstack/react-query-persist-client';
import { clientStorage, KEPT_ANSWERS } from './keyValue';
import { onPersonLeft } from './session/events';

export { keepPreviousData } from '@tanstack/react-query';

/**
 * Keeps the server's answers, also after a restart. The first screen doesn't need this module, so it
 * loads with the first screen that does. That is why the hooks below get the client directly, without
 * a provider around the app.
 */
const queryClient = new QueryClient();

const [, restored] = persistQueryClient({
  queryClient,
  persister: createSyncStoragePersister({ storage: clientStorage, key: KEPT_ANSWERS }),
  // An answer that is forgotten as soon as no screen uses it isn't stored on the device either.
  dehydrateOptions: { shouldDehydrateQuery: (query: Query) => query.options.gcTime !== 0 && defaultShouldDehydrateQuery(query) },
});
// Stored answers that can't be read are dropped.
restored.catch(() => {});
onPersonLeft(() => void queryClient.resetQueries());

export const useQuery = ((options: Parameters<typeof useQueryOf>[0]) => useQueryOf(options, queryClient)) as typeof useQueryOf;
export const useInfiniteQuery = ((options: Parameters<typeof useInfiniteQueryOf>[0]) => useInfiniteQueryOf(options, queryClient)) as typeof useInfiniteQueryOf;
