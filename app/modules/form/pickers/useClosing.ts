import { useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import type { Navigation } from '@/shared/routes';

/**
 * Closes a picker, after the answer where there is one. Only the first press
 * counts: with another step back the form below would be left too.
 */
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
