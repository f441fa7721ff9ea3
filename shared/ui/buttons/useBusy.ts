import { useState } from 'react';

/** Gives a function that runs the action of a button, and whether the action is still running. */
export function useBusy(action: () => Promise<void>): [isBusy: boolean, run: () => void] {
  const [isBusy, setBusy] = useState(false);
  const run = () => {
    setBusy(true);
    void action().finally(() => setBusy(false));
  };
  return [isBusy, run];
}
