import { getDefaultCameraDevice, VisionCamera } from 'react-native-vision-camera';

/** Asks for the permission when that is still open. True when there is a back camera and it may be used. */
export async function requestCamera(): Promise<boolean> {
  return (await VisionCamera.requestCameraPermission()) && (await getDefaultCameraDevice('back')) !== undefined;
}

/** Why there is none: the person, or the device's settings, said no. */
export const isCameraRefused = async (): Promise<boolean> => VisionCamera.cameraPermissionStatus !== 'authorized';
