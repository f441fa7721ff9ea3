import { type PropsWithChildren, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { moving, MovingView } from './moving';
import { outOfReach } from '../overlay/outOfReach';

interface AnimatedCollapsibleProps {
  expanded: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A section that opens and closes by changing its height. A closed section keeps the state of its content. */
export function AnimatedCollapsible({ expanded, style, children }: PropsWithChildren<AnimatedCollapsibleProps>) {
  const [height, setHeight] = useState(0);
  return (
    <MovingView style={[styles.window, { height: expanded ? height : 0 }]} {...outOfReach(!expanded)}>
      <View style={[styles.content, style]} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
        {children}
      </View>
    </MovingView>
  );
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden', ...moving(250, 'height') },
  content: { position: 'absolute', top: 0, left: 0, right: 0 },
});
