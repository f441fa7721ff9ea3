import { useInfiniteQuery, useQuery } from '@/services/queryCache';
import { useMemo, useState } from 'react';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import type { ListStateProps } from '@/shared/ui/lists/ListState';
import { useIsOffline, useReconnected } from '@/shared/ui/screen/useIsOffline';
import { fetchVideo, fetchVideos, type Video } from './videoRecords';

/** Films for the pager, and how more of them come. */
export interface VideoFeed extends Required<ListStateProps> {
  data: readonly Video[];
  isRefetching: boolean;
  refetch: () => void;
  fetchNextPage?: () => void;
  isFetchingNextPage?: boolean;
}

/** Every answer has another order: nobody's film is exchanged while it plays. */
const ONLY_WHEN_OPENED = { refetchOnMount: 'always', refetchOnWindowFocus: false, refetchOnReconnect: false } as const;

interface Reading {
  isFetchedAfterMount: boolean;
  isError: boolean;
  refetch: (options: { cancelRefetch: boolean }) => Promise<unknown>;
}

/** Films of an earlier visit wait for a fresh answer, unless there can't be one. */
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

/** The feed of films, a page at a time. */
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
    // A page read on an earlier day doesn't say where the next one begins.
    fetchNextPage: () => {
      if (hasNextPage && isFetchedAfterMount && !isFetching) void fetchNextPage();
    },
  };
}

const NONE: Video[] = [];

/** All films at once. */
export function useFetchVideos(): VideoFeed {
  const query = useQuery({ queryKey: ['useFetchVideos'], queryFn: () => fetchVideos(), ...ONLY_WHEN_OPENED });
  return useFeed(query, query.data ?? NONE);
}
