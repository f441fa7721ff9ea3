import { useEffect, useRef, useState } from 'react';
import { logFailure } from '@/platform/logFailure';
import { useIsOffline } from '@/shared/ui/screen/useIsOffline';
import { download } from '@/storage/sync/download';
import { chatMessages } from '@/storage/tables/chatMessages';

const TRY_AGAIN = 5_000;

/**
 * Loads older messages of a room from the server, page by page, until there are no more. The list reports only once that its end was reached, so a
 * page that can't be loaded now is remembered and loaded later.
 */
export function useOlderMessages(roomKey: string) {
  const isOffline = useIsOffline();
  const [isWanted, setWanted] = useState(false);
  const isComplete = useRef(false);
  const isLoading = isWanted && !isOffline;

  useEffect(() => {
    if (!isLoading) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    async function fetchPage() {
      try {
        let isFound = false;
        await download(chatMessages, roomKey, { mostPages: 1, onPage: () => (isFound = true) });
        isComplete.current = !isFound;
        if (!isOver) setWanted(false);
      } catch (error) {
        logFailure('Older messages could not be fetched', error);
        if (!isOver) timer = setTimeout(() => void fetchPage(), TRY_AGAIN);
      }
    }
    void fetchPage();
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [roomKey, isLoading]);

  return { isLoading, fetchOlder: () => setWanted(!isComplete.current) };
}
