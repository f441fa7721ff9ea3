import { useEffect, useImperativeHandle, useRef } from 'react';
import { CameraStream, grabImage, grabShown } from './cameraStream';
import { logFailure } from './logFailure';
import type { RecognisingCameraProps } from './recognisingCamera.types';

export type * from './recognisingCamera.types';

/** About how many images are read in a second. The page needs the rest of the time. */
export const READINGS_PER_SECOND = 10;

/** In pixels: the recogniser doesn't read better in a wider image. */
const WIDEST = 720;

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));
const nextImage = (video: HTMLVideoElement) => new Promise((resolve) => video.requestVideoFrameCallback(resolve));

export function RecognisingCamera({ ref, isActive, isLit, onLight, wanted, onFrame, style }: RecognisingCameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  const present = useRef({ onFrame, wanted });
  useEffect(() => {
    present.current = { onFrame, wanted };
  }, [onFrame, wanted]);

  useEffect(() => {
    if (!isActive) return undefined;
    let isOver = false;
    const follow = async () => {
      const { scanOCR } = await import('./zoneRecogniser');
      while (!isOver && video.current) {
        await Promise.all([nextImage(video.current), pause(1000 / READINGS_PER_SECOND)]);
        if (isOver) return;
        const { wanted: { top, bottom } = { top: 0, bottom: video.current.clientHeight }, onFrame: deliver } = present.current;
        const part = grabShown(video.current, top, bottom, WIDEST);
        if (part) deliver(scanOCR(part));
      }
    };
    follow().catch((error: unknown) => logFailure('The text cannot be read', error));
    return () => {
      isOver = true;
    };
  }, [isActive]);

  useImperativeHandle(ref, () => ({
    async takePhoto() {
      const image = grabImage(video.current);
      const blob = await new Promise<Blob | null>((resolve) => (image ? image.toBlob(resolve, 'image/jpeg', 0.9) : resolve(null)));
      if (!image || !blob) throw new Error('The camera has no image yet');
      return { address: URL.createObjectURL(blob), width: image.width, height: image.height };
    },
  }));

  return <CameraStream ref={video} isActive={isActive} hasLight={isLit} onLight={onLight} style={style} />;
}
