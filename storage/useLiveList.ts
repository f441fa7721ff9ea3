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

/** In milliseconds. When the first records take longer, the list says so and offers to try again. */
const PATIENCE = 15_000;

type ListQuery<Row> = Omit<Query<Row>, 'skip' | 'take'>;

/** What a list wants to read: a number of pages of a query. `refreshes` counts how often the person has refreshed the list. */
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
 * Reads the rows of a query for a list that grows by one page with each fling. The rows stay up to
 * date while the screen is visible. Pass all properties of `list` to the list component. Without a query
 * there are no rows. While a new query is being read, as in a search, the former rows stay visible.
 * `isHere` is false until the table's records have first arrived on this device: until then, the list
 * doesn't say that it is empty. `onLast` is called when the device has no further rows, and may fetch more.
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
  // When a new page has no rows, the list component doesn't report its end again. So `onLast` must be called here.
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
