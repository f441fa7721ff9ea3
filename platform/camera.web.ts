const permission = async (): Promise<PermissionState | undefined> => {
  try {
    return (await navigator.permissions.query({ name: 'camera' })).state;
  } catch {
    // Not every browser tells.
    return undefined;
  }
};

/** The browser asks the person when a camera is wanted, so this opens one for a moment, unless that was answered before. */
export async function requestCamera(): Promise<boolean> {
  try {
    if ((await permission()) === 'granted') return (await navigator.mediaDevices.enumerateDevices()).some(({ kind }) => kind === 'videoinput');
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    stream.getTracks().forEach((track) => track.stop());
    return true;
  } catch {
    return false;
  }
}

/** Why there is none: the person, or the browser's settings, said no. */
export const isCameraRefused = async (): Promise<boolean> => (await permission()) === 'denied';
