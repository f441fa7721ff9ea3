import { useRef, useState } from 'react';
import { reasonOf } from '@/services/reasonOf';
import { download } from '@/storage/sync/download';
import { chatMessages } from '@/storage/tables/chatMessages';

/** Brings older messages of a room from the server, a page at a time, until there are no more. */
export function useOlderMessages(roomKey: string) {
  const [isLoading, setLoading] = useState(false);
  const state = useRef({ isBusy: false, isComplete: false });

  async function fetchOlder() {
    const { current } = state;
    if (current.isBusy || current.isComplete) return;
    current.isBusy = true;
    setLoading(true);
    let isFound = false;
    try {
      await download(chatMessages, roomKey, { mostPages: 1, onPage: () => (isFound = true) });
      current.isComplete = !isFound;
    } catch (error) {
      console.warn('Older messages could not be fetched:', reasonOf(error));
    } finally {
      current.isBusy = false;
      setLoading(false);
    }
  }

  return { isLoading, fetchOlder: () => void fetchOlder() };
}
