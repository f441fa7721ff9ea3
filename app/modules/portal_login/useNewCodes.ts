import { useCallback, useEffect, useRef } from 'react';
import { impactLight } from '@/platform/haptics';

const FORGOTTEN_AFTER = 5_000;

/** A camera reports the code in view again and again. This hook passes each code on once, and again if it is still in view after a while. */
export function useNewCodes(onScan: (code: string) => void) {
  const last = useRef('');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  return useCallback(
    (code: string) => {
      if (code === last.current) return;
      last.current = code;
      impactLight();
      onScan(code);
      clearTimeout(timer.current);
      timer.current = setTimeout(() => (last.current = ''), FORGOTTEN_AFTER);
    },
    [onScan],
  );
}
