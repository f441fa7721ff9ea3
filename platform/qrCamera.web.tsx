/*
 * Shows the camera's stream and looks for a QR code in its current image five times a second. Each
 * reading copies the image to a canvas and gives its pixels to the decoder.
 */
import { useEffect, useRef } from 'react';
import { CameraStream, grabImage } from './cameraStream';
import type { QrCameraProps } from './qrCamera.types';

const INTERVAL = 200;

export function QrCamera({ isActive, hasLight, onCode, style }: QrCameraProps) {
  const video = useRef<HTMLVideoElement>(null);

  // A new onCode restarts the timer, so callers should pass the same function between renders.
  useEffect(() => {
    if (!isActive) return undefined;
    const reader = import('qr/decode.js');
    const timer = setInterval(() => void read(), INTERVAL);
    const read = async () => {
      const { decodeQR } = await reader;
      const image = grabImage(video.current);
      const pixels = image?.getContext('2d')?.getImageData(0, 0, image.width, image.height);
      // Until the video has an image there is nothing to decode; the next turn tries again.
      if (!pixels) return;
      try {
        onCode(decodeQR(pixels));
      } catch {
        // There is no code in the image.
      }
    };
    return () => clearInterval(timer);
  }, [isActive, onCode]);

  return <CameraStream ref={video} isActive={isActive} hasLight={hasLight} style={style} />;
}
