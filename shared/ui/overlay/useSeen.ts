import { useEffect, useState } from 'react';

/** What has been in sight for so many milliseconds; undefined as long as it is new there. */
export function useSeen<Shown>(shown: Shown, isInSight: boolean, moment: number, isKnown = false): Shown | undefined {
  const [seen, setSeen] = useState(isKnown ? shown : undefined);
  useEffect(() => {
    if (!isInSight) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    // Count from the moment when it is drawn: on a slow phone that is late.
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
