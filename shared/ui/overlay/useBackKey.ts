import { useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';

/** While `active`, the back key only calls `onBack`, and does nothing to the layers and screens below. */
export function useBackKey(active: boolean, onBack: () => void, _isPage = false) {
  const handler = useRef(onBack);
  useEffect(() => {
    handler.current = onBack;
  });
  useEffect(() => {
    if (!active) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      handler.current();
      return true;
    });
    return () => subscription.remove();
  }, [active]);
}
