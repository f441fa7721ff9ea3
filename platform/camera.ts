import { getDefaultCameraDevice, VisionCamera } from 'react-native-vision-camera';
import { subscribeAppState } from './appState';
import type { CameraAccess } from './camera.types';

export type { CameraAccess } from './camera.types';

/** Whether there is a back camera that may be used. */
export async function readCamera(): Promise<CameraAccess> {
  const permission = VisionCamera.cameraPermissionStatus;
  if (permission === 'not-determined') return 'open';
  if (permission !== 'authorized') return 'refused';
  return (await getDefaultCameraDevice('back')) ? 'ready' : 'missing';
}

/** Asks for the permission when the person hasn't answered yet, then says whether the camera may be used. */
export async function requestCamera(): Promise<CameraAccess> {
  await VisionCamera.requestCameraPermission();
  return readCamera();
}

/** Calls back when the permission may have changed, because the person comes back from the settings. */
export const subscribeCamera = (listener: () => void): (() => void) => subscribeAppState((state) => state === 'active' && listener());
