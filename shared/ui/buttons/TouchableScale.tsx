import type { PropsWithChildren } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { PressableScale, type PressableScaleProps } from './PressableScale';
import { STYLES } from '../theme/styles';

interface TouchableScaleProps extends PropsWithChildren<Omit<PressableScaleProps, 'scale' | 'style'>> {
  /** The sizes while it isn't pressed and while it is. */
  startSize?: number;
  endSize?: number;
  /** The view around the content. */
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A touchable area that becomes clearly smaller while it is pressed. */
export function TouchableScale({ startSize = 1, endSize = 0.95, style, containerStyle, children, ...rest }: TouchableScaleProps) {
  return (
    <View style={[containerStyle, startSize !== 1 && { transform: [{ scale: startSize }] }]}>
      <PressableScale {...rest} scale={endSize / startSize} style={[STYLES.center, rest.disabled && !rest['aria-busy'] && { opacity: 0.5 }]}>
        <View style={style}>{children}</View>
      </PressableScale>
    </View>
  );
}
