import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import { readAppState, subscribeAppState } from '@/platform/appState';
import { type CameraAccess, readCamera, requestCamera, subscribeCamera } from '@/platform/camera';

/** Whether the app can use a camera; undefined until that is known. Also notices when the person changes the system's settings. */
export function useCamera() {
  const [access, setAccess] = useState<CameraAccess>();
  const ask = useCallback(() => void requestCamera().then(setAccess), []);
  useEffect(() => {
    ask();
    return subscribeCamera(() => void readCamera().then(setAccess));
  }, [ask]);
  return { access, ask };
}

/** Whether the camera should run: only while its screen and the app are in front. */
export function useActiveCamera(): boolean {
  const isFocused = useIsFocused();
  const isInFront = useSyncExternalStore(subscribeAppState, readAppState) === 'active';
  return isFocused && isInFront;
}
