import { useState } from 'react';
import { useLive } from '@/services/backend/useLive';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import { useIsOffline } from '@/shared/ui/screen/useIsOffline';
import { usePagePerFling } from '@/storage/usePagePerFling';
import { type Notice, watchNotices } from './notices';

const PAGE_SIZE = 25;

/** The account's notices, live, with the newest first. Scrolling to the end loads another page. */
export function useFetchNotification() {
  const account = useAuthStore(accountKeyOf);
  const isOffline = useIsOffline();
  const [wanted, setWanted] = useState(PAGE_SIZE);
  const answer = useLive(watchNotices, account ? [account, `${wanted}`] : null);
  // The present notices stay on the screen until the longer list has arrived.
  const [latest, setLatest] = useState<{ account: string; notices: Notice[] }>();
  if (answer && latest?.notices !== answer) setLatest({ account, notices: answer });
  const data = account && latest?.account === account ? latest.notices : [];
  const isLoadingMore = !answer && data.length > 0;
  const scrolling = usePagePerFling(() => {
    if (answer && answer.length >= wanted) setWanted(wanted + PAGE_SIZE);
  });
  const missing = isOffline ? ('offline' as const) : ('loading' as const);
  const state = !account || latest?.account === account ? ('ready' as const) : missing;
  return { data, state, isLoadingMore, scrolling };
}
