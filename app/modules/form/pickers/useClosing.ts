import { useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import type { Navigation } from '@/shared/routes';

/** Closes a picker, after its answer if there is one. Only the first press counts: a second step back would also close the form below. */
export function useClosing() {
  const navigation = useNavigation<Navigation>();
  const isClosed = useRef(false);
  return useCallback(
    (answer?: () => void) => {
      if (isClosed.current) return;
      isClosed.current = true;
      answer?.();
      navigation.goBack();
    },
    [navigation],
  );
}
