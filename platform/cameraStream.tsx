import { type Ref, type RefObject, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

const PICTURE: MediaTrackConstraints = { facingMode: { ideal: 'environment' }, width: { ideal: 1920 }, height: { ideal: 1080 } };

interface CameraStreamProps {
  ref: RefObject<HTMLVideoElement | null>;
  isActive: boolean;
  hasLight?: boolean;
  /** Told when the camera starts: whether it has a light to switch. */
  onLight?: (hasLight: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

/** The image of the browser's camera; it fills the view, which cuts what stands over. */
export function CameraStream({ ref, isActive, hasLight = false, onLight, style }: CameraStreamProps) {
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
        onLight?.(opened.getVideoTracks().some((track) => 'torch' in track.getCapabilities()));
        return ref.current.play();
      })
      .catch((error: unknown) => {
        if (!isOver) console.warn('The camera does not start', error);
      });
    return () => {
      isOver = true;
      stop();
    };
  }, [ref, isActive, onLight]);

  useEffect(() => {
    const stream = ref.current?.srcObject;
    if (!(stream instanceof MediaStream)) return;
    // Few browsers have a light to switch; the others refuse.
    for (const track of stream.getVideoTracks()) track.applyConstraints({ advanced: [{ torch: hasLight } as MediaTrackConstraintSet] }).catch(() => {});
  }, [ref, hasLight]);

  return (
    <View style={[styles.view, style]}>
      <video ref={ref as Ref<HTMLVideoElement>} muted playsInline style={FILLING} />
    </View>
  );
}

const styles = StyleSheet.create({ view: { overflow: 'hidden', backgroundColor: 'black' } });
const FILLING = { position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' } as const;

/** The present image, whole or as far as the view shows it; nothing before the first one. */
export function grabImage(video: HTMLVideoElement | null, part: 'whole' | 'shown' = 'whole'): HTMLCanvasElement | undefined {
  if (!video?.videoWidth) return undefined;
  const { videoWidth, videoHeight, clientWidth, clientHeight } = video;
  const scale = Math.min(videoWidth / clientWidth, videoHeight / clientHeight);
  const [width, height] = part === 'whole' ? [videoWidth, videoHeight] : [Math.round(clientWidth * scale), Math.round(clientHeight * scale)];
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width, height });
  canvas.getContext('2d', { willReadFrequently: true })?.drawImage(video, (width - videoWidth) / 2, (height - videoHeight) / 2);
  return canvas;
}
