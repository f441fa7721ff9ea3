import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoHandle {
  seek(seconds: number): void;
  /** Hands the film to the system's player. */
  enterFullscreen(): void;
}

export interface VideoProps {
  ref?: Ref<VideoHandle>;
  address: string;
  isPaused: boolean;
  isMuted?: boolean;
  isLooping?: boolean;
  /** What was played stays on a phone, whoever uses it next: for films that are for everybody. */
  isKept?: boolean;
  /** Shows the system's buttons. */
  hasControls?: boolean;
  /** The length in seconds. */
  onLoad?: (duration: number) => void;
  /** From now on the film can be seen. */
  onFirstFrame?: () => void;
  /** The place in seconds, several times a second. */
  onProgress?: (seconds: number) => void;
  /** The film can't be had now. */
  onError?: () => void;
  /** The film plays, but its sound may not be heard before the person has touched something. */
  onSilenced?: () => void;
  onFullscreenExit?: () => void;
  style?: StyleProp<ViewStyle>;
}
