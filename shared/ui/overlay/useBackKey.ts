import { useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';

/** While `active`, the back key calls `onBack` and nothing that lies beneath. */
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
