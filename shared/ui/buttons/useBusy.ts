import { useState } from 'react';

/** What a press asks for, and whether it is still on its way. */
export function useBusy(action: () => Promise<void>): [isBusy: boolean, run: () => void] {
  const [isBusy, setBusy] = useState(false);
  const run = () => {
    setBusy(true);
    void action().finally(() => setBusy(false));
  };
  return [isBusy, run];
}
