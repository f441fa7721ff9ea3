import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import { readAppState, subscribeAppState } from '@/platform/appState';
import { type CameraAccess, readCamera, requestCamera, subscribeCamera } from '@/platform/camera';

/** Whether there is a camera that may be used, also after the person has changed the settings; undefined until that is known. */
export function useCamera() {
  const [access, setAccess] = useState<CameraAccess>();
  const ask = useCallback(() => void requestCamera().then(setAccess), []);
  useEffect(() => {
    ask();
    return subscribeCamera(() => void readCamera().then(setAccess));
  }, [ask]);
  return { access, ask };
}

/** Whether the camera should run: its screen is in front, and so is the app. */
export function useActiveCamera(): boolean {
  const isFocused = useIsFocused();
  const isInFront = useSyncExternalStore(subscribeAppState, readAppState) === 'active';
  return isFocused && isInFront;
}
