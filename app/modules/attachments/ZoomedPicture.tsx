import { StyleSheet, useWindowDimensions } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';
import { ResumableZoom, type SwipeDirection } from 'react-native-zoom-toolkit';
import { WholePicture } from './WholePicture';

export interface ViewedPictureProps {
  source: { uri: string } | number;
  onClose: () => void;
  /** Moves on by this number of pictures. */
  onTurn?: (step: number) => void;
}

/** Fills the screen with a picture that fingers can enlarge and swipe away. */
export default function ZoomedPicture({ source, onClose, onTurn }: ViewedPictureProps) {
  const { width, height } = useWindowDimensions();
  const follow = (direction: SwipeDirection) => {
    if (direction === 'up' || direction === 'down') onClose();
    else onTurn?.(direction === 'left' ? 1 : -1);
  };
  // This function runs on the interface thread, where no other code of the app may run.
  const swipe = (direction: SwipeDirection) => {
    'worklet';
    scheduleOnRN(follow, direction);
  };
  return (
    <GestureHandlerRootView style={StyleSheet.absoluteFill}>
      <ResumableZoom maxScale={5} onSwipe={swipe}>
        <WholePicture source={source} style={{ width, height }} />
      </ResumableZoom>
    </GestureHandlerRootView>
  );
}
