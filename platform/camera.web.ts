import type { CameraAccess } from './camera.types';

export type { CameraAccess } from './camera.types';

/** Undefined in browsers that don't tell whether the camera may be used. */
const permission = (): Promise<PermissionStatus | undefined> => Promise.resolve(navigator.permissions?.query({ name: 'camera' })).catch(() => undefined);

export async function readCamera(): Promise<CameraAccess> {
  const state = (await permission())?.state;
  if (state === 'denied') return 'refused';
  if (state !== 'granted') return 'open';
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
  return devices.some(({ kind }) => kind === 'videoinput') ? 'ready' : 'missing';
}

/** A browser asks the person only when a page opens the camera. So this opens the camera for a moment, unless the answer is known. */
export async function requestCamera(): Promise<CameraAccess> {
  const known = await readCamera();
  if (known !== 'open') return known;
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    stream.getTracks().forEach((track) => track.stop());
    return 'ready';
  } catch (error) {
    return error instanceof DOMException && error.name === 'NotAllowedError' ? readCamera() : 'missing';
  }
}

/** Calls back when the person has changed the permission in the browser's settings. */
export function subscribeCamera(listener: () => void): () => void {
  const away = new AbortController();
  void permission().then((status) => status?.addEventListener('change', listener, { signal: away.signal }));
  return () => away.abort();
}
