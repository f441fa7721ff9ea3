/*
 * Follows the newest notices on the server and writes each answer to the persisted store, from
 * which the list is drawn. Stored notices therefore show before the first answer and without a
 * connection.
 */
import { useEffect, useState } from 'react';
import { logFailure } from '@/platform/logFailure';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import { useIsOffline } from '@/shared/ui/screen/useIsOffline';
import { usePagePerFling } from '@/storage/usePagePerFling';
import { watchNotices } from './notices';
import { useNoticeStore } from './noticeStore';

const PAGE_SIZE = 25;

/** The account's notices, live, with the newest first. Scrolling to the end loads another page. */
export function useFetchNotification() {
  const account = useAuthStore(accountKeyOf);
  const isOffline = useIsOffline();
  const known = useNoticeStore();
  const [wanted, setWanted] = useState(PAGE_SIZE);
  /** The number of notices for which the server was asked when it last answered. */
  const [answered, setAnswered] = useState(0);
  // Runs again for another account or a larger page, and subscribes anew with the new limit.
  useEffect(() => {
    if (!account) return undefined;
    return watchNotices(account, `${wanted}`)(
      (notices) => {
        useNoticeStore.setState({ account, notices });
        setAnswered(wanted);
      },
      (error) => logFailure('The notices could not be followed', error),
    );
  }, [account, wanted]);

  // Notices stored for another account are not shown; the list then waits as loading or offline.
  const isKnown = known.account === account;
  const data = isKnown ? known.notices : [];
  // After the first page, wanted 50 and answered 25 means that the second is on its way.
  const isLoadingMore = !isOffline && answered > 0 && answered < wanted;
  const scrolling = usePagePerFling(() => {
    // Asks for more only after an answer with a full page: 25 of 25 raises the limit to 50, while
    // 18 of 25 is the end of the list.
    if (answered === wanted && data.length >= wanted) setWanted(wanted + PAGE_SIZE);
  });
  const missing = isOffline ? ('offline' as const) : ('loading' as const);
  return { data, state: isKnown ? ('ready' as const) : missing, isLoadingMore, scrolling };
}
