import { create } from 'zustand';

/** A payment takes a while to arrive. For this number of seconds the app doesn't offer to pay again. */
export const RETRY_PAUSE = 60;

/** The remaining seconds of the pause; 0 when there is none. The pause ends when the app is closed, so nobody is locked out for good. */
export const useRetryLock = create(() => 0);

export function lockRetry(): void {
  useRetryLock.setState(RETRY_PAUSE);
  const timer = setInterval(() => {
    useRetryLock.setState((seconds) => seconds - 1);
    if (useRetryLock.getState() <= 0) clearInterval(timer);
  }, 1000);
}
