import { StyleSheet, useWindowDimensions } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { ResumableZoom } from 'react-native-zoom-toolkit';
import { Picture } from '@/shared/ui/Picture';

export interface ViewedPictureProps {
  source: { uri: string } | number;
  onClose: () => void;
}

/** Fills the screen with a picture that fingers can enlarge and swipe away. */
export default function ZoomedPicture({ source, onClose }: ViewedPictureProps) {
  const { width, height } = useWindowDimensions();
  return (
    <GestureHandlerRootView style={StyleSheet.absoluteFill}>
      <ResumableZoom maxScale={5} onSwipe={(direction) => (direction === 'up' || direction === 'down') && onClose()}>
        <Picture alt="" source={source} contentFit="contain" style={{ width, height }} />
      </ResumableZoom>
    </GestureHandlerRootView>
  );
}
