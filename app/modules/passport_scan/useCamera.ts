import { useCallback, useEffect, useState } from 'react';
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
