import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import type { TableAccess } from './DBLocal';
import type { KnownRows } from './observe';
import type { Query } from './query';
import { usePagePerFling } from './usePagePerFling';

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
 * rows. While another query is read, as in a search, the former rows stay.
 */
export function useLiveList<Row>(access: TableAccess<Row>, query: ListQuery<Row> | null, pageSize = 20) {
  const isFocused = useIsFocused();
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
  });

  const refresh = () => setRequest({ text, pages, refreshes: refreshes + 1 });
  const rows = query && answer ? answer.rows : [];
  return {
    rows,
    isLoadingMore,
    list: {
      ...scrolling,
      data: rows,
      state: !query || (answer && !answer.isFailed) ? ('ready' as const) : answer ? ('failed' as const) : ('loading' as const),
      refreshing: isAnswered && answer.refreshes < refreshes,
      onRefresh: refresh,
      onRetry: refresh,
    },
  };
}
