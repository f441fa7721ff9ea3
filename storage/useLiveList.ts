import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { signInAgain } from '@/services/session/ended';
import { useAuthStore } from '@/services/session/store';
import { useIsOffline } from '@/shared/ui/screen/useIsOffline';
import type { TableAccess } from './DBLocal';
import { retryJobs } from './jobs/queue';
import type { KnownRows } from './observe';
import type { Query } from './query';
import { usePagePerFling } from './usePagePerFling';

/** Records that take longer may never come: the list says so, and offers to ask for them again. */
const PATIENCE = 15_000;

type ListQuery<Row> = Omit<Query<Row>, 'skip' | 'take'>;

/** What a list asks for: so many pages of a query, read again for every pull to refresh. */
interface Request {
  text: string;
  pages: number;
  refreshes: number;
}

interface Answer<Row> extends Request {
  rows: Row[];
  isFailed?: boolean;
}

/**
 * The rows of a query for a list that grows by a page a fling, all of them live while the
 * screen is in front. Spread `list` over the list component. Without a query there are no
 * rows. While another query is read, as in a search, the former rows stay. Until the table's
 * records have come to this device once, `isHere` is false: nothing says that there are none.
 * Where the device has no further rows, `onLast` is called, which may bring more of them.
 */
export function useLiveList<Row>(access: TableAccess<Row>, query: ListQuery<Row> | null, pageSize = 20, isHere = true, onLast?: () => void) {
  const isFocused = useIsFocused();
  const isOffline = useIsOffline();
  const isEnded = useAuthStore((state) => state.isEnded);
  const text = JSON.stringify(query);
  const [last, setRequest] = useState<Request>();
  const { pages, refreshes } = last?.text === text ? last : { pages: 1, refreshes: 0 };
  const [answer, setAnswer] = useState<Answer<Row>>();
  const known = useRef<KnownRows<Row>>(new Map());

  useEffect(() => {
    const wanted = JSON.parse(text) as ListQuery<Row> | null;
    if (!isFocused || !wanted) return undefined;
    const request = { text, pages, refreshes };
    return access.observe({ ...wanted, take: pages * pageSize }, (rows) => setAnswer({ ...request, rows }), {
      known: known.current,
      onError: () => setAnswer((former) => ({ rows: [], ...former, ...request, isFailed: true })),
    });
  }, [access, text, pages, refreshes, pageSize, isFocused]);

  const isAnswered = answer?.text === text;
  const isLoadingMore = isAnswered && answer.pages < pages;
  const hasMore = isAnswered && answer.rows.length >= pages * pageSize;
  const scrolling = usePagePerFling(() => {
    if (hasMore) setRequest({ text, pages: pages + 1, refreshes });
    else if (isAnswered) onLast?.();
  });
  // A list that asked for a page and got no row never tells again that its end is reached.
  const isShort = isAnswered && !isLoadingMore && pages > 1 && !hasMore;
  const tellLast = useEffectEvent(() => onLast?.());
  useEffect(() => {
    if (isShort) tellLast();
  }, [isShort]);

  const refresh = () => setRequest({ text, pages, refreshes: refreshes + 1 });
  const fetchAgain = () => {
    refresh();
    void retryJobs();
  };
  const [late, setLate] = useState<number>();
  useEffect(() => {
    if (isHere) return undefined;
    const timer = setTimeout(() => setLate(refreshes), PATIENCE);
    return () => clearTimeout(timer);
  }, [isHere, refreshes]);
  const rows = query && answer ? answer.rows : [];
  const isRead = !query || (answer && !answer.isFailed);
  const unread = answer ? ('failed' as const) : ('loading' as const);
  const awaited = late === refreshes ? ('failed' as const) : ('loading' as const);
  const missing = isEnded ? ('ended' as const) : isOffline ? ('offline' as const) : awaited;
  return {
    rows,
    isLoadingMore,
    list: {
      ...scrolling,
      data: rows,
      state: !isRead ? unread : isHere ? ('ready' as const) : missing,
      refreshing: isAnswered && answer.refreshes < refreshes,
      onRefresh: refresh,
      onRetry: isHere ? refresh : isEnded ? signInAgain : fetchAgain,
    },
  };
}
