import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoHandle {
  seek(seconds: number): void;
  /** Shows the film in the system's player. */
  enterFullscreen(): void;
}

export interface VideoProps {
  ref?: Ref<VideoHandle>;
  address: string;
  isPaused: boolean;
  isMuted?: boolean;
  isLooping?: boolean;
  /** Keeps what was played on the phone, also for the next person who signs in. Only for films that everybody may see. */
  isKept?: boolean;
  /** Shows the system's buttons for playing and pausing. */
  hasControls?: boolean;
  /** Called with the film's length in seconds. */
  onLoad?: (duration: number) => void;
  /** Called when the film's first image is visible. */
  onFirstFrame?: () => void;
  /** Called several times a second, with the time in the film in seconds. */
  onProgress?: (seconds: number) => void;
  /** Called when the film can't be fetched or played. */
  onError?: () => void;
  /** Called when the browser plays the film without sound, because the person hasn't touched the page yet. */
  onSilenced?: () => void;
  onFullscreenExit?: () => void;
  style?: StyleProp<ViewStyle>;
}
