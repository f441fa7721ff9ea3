import { useInfiniteQuery, useQuery } from '@/services/queryCache';
import { useMemo, useState } from 'react';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import type { ListStateProps } from '@/shared/ui/lists/ListState';
import { useIsOffline, useReconnected } from '@/shared/ui/screen/useIsOffline';
import { fetchVideo, fetchVideos, type Video } from './videoRecords';

/** The films for the pager, with the functions that load more. */
export interface VideoFeed extends Required<ListStateProps> {
  data: readonly Video[];
  isRefetching: boolean;
  refetch: () => void;
  fetchNextPage?: () => void;
  isFetchingNextPage?: boolean;
}

/** Each answer of the server has another order, so the films are only loaded when the page opens: otherwise a film could be replaced while it plays. */
const ONLY_WHEN_OPENED = { refetchOnMount: 'always', refetchOnWindowFocus: false, refetchOnReconnect: false } as const;

interface Reading {
  isFetchedAfterMount: boolean;
  isError: boolean;
  refetch: (options: { cancelRefetch: boolean }) => Promise<unknown>;
}

/** Films from an earlier visit show only when a fresh answer isn't possible. */
function useFeed({ isFetchedAfterMount, isError, refetch }: Reading, known: readonly Video[]): VideoFeed {
  const isOffline = useIsOffline();
  const [isRefetching, setRefetching] = useState(false);
  const isMissing = isOffline || isError;
  const data = isFetchedAfterMount || isMissing ? known : [];
  const again = () => {
    setRefetching(true);
    void refetch({ cancelRefetch: false }).finally(() => setRefetching(false));
  };
  useReconnected(() => {
    if (!data.length) again();
  });
  const missing = isOffline ? 'offline' : 'failed';
  return {
    data,
    state: data.length || (isFetchedAfterMount && !isMissing) ? 'ready' : isMissing ? missing : 'loading',
    isRefetching,
    refetch: again,
    onRetry: again,
  };
}

/** The films, page by page. */
export function useFetchVideo(): VideoFeed {
  const account = useAuthStore(accountKeyOf);
  const query = useInfiniteQuery({
    queryKey: ['FETCH_VIDEO', account],
    queryFn: ({ pageParam }) => fetchVideo(pageParam),
    initialPageParam: null as Video | null,
    getNextPageParam: ({ next }) => next,
    ...ONLY_WHEN_OPENED,
  });
  const known = useMemo(() => query.data?.pages.flatMap(({ results }) => results) ?? [], [query.data]);
  const { fetchNextPage, hasNextPage, isFetchedAfterMount, isFetching, isFetchingNextPage } = query;
  return {
    ...useFeed(query, known),
    isFetchingNextPage,
    // A page that was loaded on an earlier day doesn't tell where the next page begins.
    fetchNextPage: () => {
      if (hasNextPage && isFetchedAfterMount && !isFetching) void fetchNextPage();
    },
  };
}

const NONE: Video[] = [];

/** All films, loaded at once. */
export function useFetchVideos(): VideoFeed {
  const query = useQuery({ queryKey: ['useFetchVideos'], queryFn: () => fetchVideos(), ...ONLY_WHEN_OPENED });
  return useFeed(query, query.data ?? NONE);
}
