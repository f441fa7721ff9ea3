import { type Ref, type RefObject, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { logFailure } from './logFailure';

const PICTURE: MediaTrackConstraints = { facingMode: { ideal: 'environment' }, width: { ideal: 1920 }, height: { ideal: 1080 } };

interface CameraStreamProps {
  ref: RefObject<HTMLVideoElement | null>;
  isActive: boolean;
  hasLight?: boolean;
  /** Called when the camera starts, with whether it has a light. */
  onLight?: (hasLight: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

/** The live image of the browser's camera. The image fills the view, which cuts off what doesn't fit. */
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
        await ref.current.play();
        // Older browsers can't tell what a camera can do.
        const hasTorch = (track: MediaStreamTrack) => 'getCapabilities' in track && 'torch' in track.getCapabilities();
        onLight?.(opened.getVideoTracks().some(hasTorch));
      })
      .catch((error: unknown) => {
        if (!isOver) logFailure('The camera does not start', error);
      });
    return () => {
      isOver = true;
      stop();
    };
  }, [ref, isActive, onLight]);

  useEffect(() => {
    const stream = ref.current?.srcObject;
    if (!(stream instanceof MediaStream)) return;
    // Most browsers can't switch a light, and refuse.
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

function canvasOf(width: number, height: number) {
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  return { canvas, context: canvas.getContext('2d', { willReadFrequently: true })! };
}

/** The camera's current image; undefined before the first one. */
export function grabImage(video: HTMLVideoElement | null): HTMLCanvasElement | undefined {
  if (!video?.videoWidth) return undefined;
  const { canvas, context } = canvasOf(video.videoWidth, video.videoHeight);
  context.drawImage(video, 0, 0);
  return canvas;
}

/** The pixels that the view shows between two heights. `width` and `height` are the size that an image of the whole view would have. */
interface ShownPart {
  pixels: ImageData;
  top: number;
  width: number;
  height: number;
}

/** What the view shows between the heights `from` and `to`, at most `most` pixels wide; undefined before the first image. */
export function grabShown(video: HTMLVideoElement, from: number, to: number, most: number): ShownPart | undefined {
  const { videoWidth, videoHeight, clientWidth, clientHeight } = video;
  if (!videoWidth || !clientWidth) return undefined;
  // The image covers the view: at two of its sides a part of the image is cut off.
  const detail = Math.min(videoWidth / clientWidth, videoHeight / clientHeight);
  const scale = Math.min(detail, most / clientWidth);
  const [width, height] = [Math.floor(clientWidth * scale), Math.floor((to - from) * scale)];
  if (height < 1) return undefined;
  const { context } = canvasOf(width, height);
  context.imageSmoothingQuality = 'high';
  const left = (videoWidth - clientWidth * detail) / 2;
  const above = (videoHeight - clientHeight * detail) / 2;
  context.drawImage(video, left, above + from * detail, clientWidth * detail, (to - from) * detail, 0, 0, width, height);
  return { pixels: context.getImageData(0, 0, width, height), top: from * scale, width, height: clientHeight * scale };
}
