import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { moving, MovingView } from '@/shared/ui/motion/moving';
import { THEME } from '@/shared/ui/theme/theme';

interface Progress {
  /** Both values are in seconds. */
  duration: number;
  position: number;
}

export interface VideoProgressHandle {
  show(change: Partial<Progress>): void;
}

/** Shows how much of a film has been played. The values come through the handle, so that nothing else is drawn again. */
export function VideoProgressBar({ ref, height }: { ref: Ref<VideoProgressHandle>; height: number }) {
  const [{ duration, position }, setProgress] = useState<Progress>({ duration: 0, position: 0 });
  useImperativeHandle(ref, () => ({ show: (change) => setProgress((before) => ({ ...before, ...change })) }), []);
  const share = duration > 0 ? Math.min(position / duration, 1) : 0;
  return (
    <View style={{ height }}>
      <MovingView style={[styles.played, share > 0 && styles.moving, { width: `${share * 100}%` }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  played: { height: '100%', backgroundColor: THEME.WHITE },
  // As long as the time between two reports of the player.
  moving: moving(250, 'width'),
});
