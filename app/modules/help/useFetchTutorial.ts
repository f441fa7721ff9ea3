import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { logFailure } from '@/platform/logFailure';
import { useIsOffline, useReconnected } from '@/shared/ui/screen/useIsOffline';
import { refreshTutorials, useTutorialStore } from './tutorials';

/** The questions and films. Those from the last time show at once, and are read again whenever the page comes to the front. */
export function useFetchTutorial() {
  const { faqs, videos } = useTutorialStore();
  const isFocused = useIsFocused();
  const isOffline = useIsOffline();
  const [hasFailed, setFailed] = useState(false);

  const read = () =>
    refreshTutorials().then(
      () => setFailed(false),
      (error: unknown) => {
        logFailure('The help centre could not be read', error);
        setFailed(true);
      },
    );
  useEffect(() => {
    if (isFocused) void read();
  }, [isFocused]);
  useReconnected(() => void read());
  const retry = () => {
    setFailed(false);
    void read();
  };

  const state = isOffline ? ('offline' as const) : hasFailed ? ('failed' as const) : ('loading' as const);
  return { faqs, videos, state: faqs && videos ? ('ready' as const) : state, retry };
}
