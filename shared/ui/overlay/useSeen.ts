import { useEffect, useState } from 'react';

/** Gives `shown` when it has been visible for so many milliseconds, and undefined before that. */
export function useSeen<Shown>(shown: Shown, isInSight: boolean, moment: number, isKnown = false): Shown | undefined {
  const [seen, setSeen] = useState(isKnown ? shown : undefined);
  useEffect(() => {
    if (!isInSight) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    // Count from the moment when it is really drawn, which is late on a slow phone.
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => setSeen(() => shown), moment);
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
      setSeen(undefined);
    };
  }, [shown, isInSight, moment]);
  return seen;
}
