import { useEffect, useState } from 'react';
import { logFailure } from '@/platform/logFailure';
import type { ListPage } from '@/services/backend/types';
import { ownAccountOf } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { useIsOffline } from '@/shared/ui/screen/useIsOffline';
import { fetchSubmissions, type DeclarationFilter } from './fetchSubmissions';

interface Asked {
  filter: string;
  /** The pages that have been loaded. The last page stays live. */
  pages: ListPage<ArrivalMovement>[];
  /** The last record before the page that is being loaded; null for the first page. */
  after: ArrivalMovement | null;
  /** The number of the page that is being loaded. */
  index: number;
  isFailed?: boolean;
  isOffline?: boolean;
}

const begin = (filter: string): Asked => ({ filter, pages: [], after: null, index: 0 });

/** The account's declarations on the server, page by page. The page that was loaded last stays live. */
export function useDeclarations(wanted: Omit<DeclarationFilter, 'created_by'>) {
  const created_by = useAuthStore(ownAccountOf);
  const isOffline = useIsOffline();
  const filter = JSON.stringify({ ...wanted, created_by });
  const [asked, setAsked] = useState(() => begin(filter));
  if (asked.filter !== filter) setAsked(begin(filter));
  // A page that couldn't be loaded without a connection is loaded when the connection is back.
  else if (Boolean(asked.isOffline) !== isOffline) setAsked({ ...asked, isOffline, isFailed: false });
  const { pages, after, index, isFailed } = asked;

  useEffect(() => {
    if (!created_by || isFailed) return undefined;
    const fail = (error: unknown) => {
      logFailure('The declarations could not be followed', error);
      setAsked((former) => ({ ...former, isFailed: true }));
    };
    const take = (page: ListPage<ArrivalMovement>) => setAsked((former) => ({ ...former, pages: [...former.pages.slice(0, index), page] }));
    return fetchSubmissions(JSON.parse(filter) as DeclarationFilter, after)(take, fail);
  }, [created_by, filter, after, index, isFailed]);

  const retry = () => setAsked((former) => ({ ...former, isFailed: false }));
  const isWaiting = pages.length <= index && !isFailed;
  const next = pages.at(-1)?.next;
  // Without a connection, an empty answer comes only from the device's own cache.
  const missing = isOffline ? ('offline' as const) : isFailed ? ('failed' as const) : isWaiting && ('loading' as const);
  return {
    isLoadingMore: isWaiting && index > 0,
    list: {
      data: pages.flatMap(({ results }) => results),
      state: (created_by && missing) || ('ready' as const),
      onRetry: isOffline ? undefined : retry,
      onEndReached: () => {
        if (isFailed) retry();
        else if (next && !isWaiting) setAsked({ ...asked, after: next, index: pages.length });
      },
    },
  };
}
