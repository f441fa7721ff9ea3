import { type Ref, type RefObject, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

const PICTURE: MediaTrackConstraints = { facingMode: { ideal: 'environment' }, width: { ideal: 1280 }, height: { ideal: 720 } };

interface CameraStreamProps {
  ref: RefObject<HTMLVideoElement | null>;
  isActive: boolean;
  hasLight?: boolean;
  /** As wide as the view and centred in its height; otherwise the image fills the view. */
  isWhole?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The image of the browser's camera. */
export function CameraStream({ ref, isActive, hasLight = false, isWhole = false, style }: CameraStreamProps) {
  useEffect(() => {
    if (!isActive) return undefined;
    let stream: MediaStream | undefined;
    let isOver = false;
    const stop = () => stream?.getTracks().forEach((track) => track.stop());
    navigator.mediaDevices
      .getUserMedia({ video: PICTURE })
      .then(async (opened) => {
        stream = opened;
        if (isOver || !ref.current) return stop();
        ref.current.srcObject = opened;
        return ref.current.play();
      })
      .catch((error: unknown) => {
        if (!isOver) console.warn('The camera does not start', error);
      });
    return () => {
      isOver = true;
      stop();
    };
  }, [ref, isActive]);

  useEffect(() => {
    const stream = ref.current?.srcObject;
    if (!(stream instanceof MediaStream)) return;
    // Few browsers have a light to switch; the others refuse.
    for (const track of stream.getVideoTracks()) track.applyConstraints({ advanced: [{ torch: hasLight } as MediaTrackConstraintSet] }).catch(() => {});
  }, [ref, hasLight]);

  return (
    <View style={[styles.view, style]}>
      <video ref={ref as Ref<HTMLVideoElement>} muted playsInline style={isWhole ? WHOLE : FILLING} />
    </View>
  );
}

const styles = StyleSheet.create({ view: { overflow: 'hidden', backgroundColor: 'black' } });
const FILLING = { position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' } as const;
const WHOLE = { position: 'absolute', width: '100%', top: '50%', transform: 'translateY(-50%)' } as const;

/** The present image; nothing before the first one. */
export function grabImage(video: HTMLVideoElement | null): HTMLCanvasElement | undefined {
  if (!video?.videoWidth) return undefined;
  const canvas = document.createElement('canvas');
  canvas.width = video.videoWidth;
  canvas.height = video.videoHeight;
  canvas.getContext('2d', { willReadFrequently: true })?.drawImage(video, 0, 0);
  return canvas;
}
