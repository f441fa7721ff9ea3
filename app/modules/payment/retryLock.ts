import { create } from 'zustand';

/** A payment takes a while to arrive: for so many seconds nobody is led to pay again. */
export const RETRY_PAUSE = 60;

/** The seconds that are left of the pause, 0 outside it. It ends with the run, so that none is ever locked for good. */
export const useRetryLock = create(() => 0);

export function lockRetry(): void {
  useRetryLock.setState(RETRY_PAUSE);
  const timer = setInterval(() => {
    useRetryLock.setState((seconds) => seconds - 1);
    if (useRetryLock.getState() <= 0) clearInterval(timer);
  }, 1000);
}
