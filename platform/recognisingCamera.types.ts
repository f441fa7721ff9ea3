import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A piece of text and where it stands, in pixels of the upright camera image. */
export interface RecognisedText {
  /** A character that is there but can't be told is a question mark. */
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
  /** Address of a JPEG file that ends with the run. */
  address: string;
  width: number;
  height: number;
}

export interface RecognisingCameraHandle {
  takePhoto(): Promise<CameraPhoto>;
}

/** Use it once `requestCamera` has given 'ready'. The image fills the view. */
export interface RecognisingCameraProps {
  ref?: Ref<RecognisingCameraHandle>;
  /** Off while another screen covers this one or the app is in the background. */
  isActive: boolean;
  isLit?: boolean;
  /** Told when the camera starts: whether it has a light to switch. */
  onLight?: (hasLight: boolean) => void;
  /** The part of the view's height where text is wanted, in points; what stands elsewhere may be left out. */
  wanted?: { top: number; bottom: number };
  /** Called once for each image that was read, also when it shows no text. */
  onFrame: (frame: RecognisedFrame) => void;
  style?: StyleProp<ViewStyle>;
}
