import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A piece of text and its place, in pixels of the upright camera image. */
export interface RecognisedText {
  /** A question mark stands for a character that can't be read. */
  text: string;
  frame: { origin: { x: number; y: number }; size: { width: number; height: number } };
}

export interface RecognisedLine extends RecognisedText {
  elements: RecognisedText[];
}

export interface RecognisedBlock extends RecognisedText {
  lines: RecognisedLine[];
}

export interface RecognisedFrame {
  blocks: RecognisedBlock[];
  size: { width: number; height: number };
}

interface CameraPhoto {
  /** The address of a JPEG file; valid until the app ends. */
  address: string;
  width: number;
  height: number;
}

export interface RecognisingCameraHandle {
  takePhoto(): Promise<CameraPhoto>;
}

/** Draw the camera only after `requestCamera` has given 'ready'. Its image fills the view. */
export interface RecognisingCameraProps {
  ref?: Ref<RecognisingCameraHandle>;
  /** False while another screen covers the camera's screen, or the app is in the background. */
  isActive: boolean;
  isLit?: boolean;
  /** Called when the camera starts, with whether it has a light. */
  onLight?: (hasLight: boolean) => void;
  /** The part of the view's height where text must be read, in points. Text elsewhere may be left out. */
  wanted?: { top: number; bottom: number };
  /** Called once for each image that was read, also for an image without text. */
  onFrame: (frame: RecognisedFrame) => void;
  style?: StyleProp<ViewStyle>;
}
