/*
 * Wraps a touchable so that `leading` filters its presses, while a ref supplies the newest
 * handler.
 */
import { type ComponentType, useEffect, useMemo, useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { leading } from './oncePerPress';

interface WithPress {
  onPress?: ((event: GestureResponderEvent) => void) | null;
}

/** Makes a touchable component ignore a press that follows another within 300 ms. */
export function withPreventDoubleClick<Props extends WithPress>(Touchable: ComponentType<Props>) {
  return function PreventDoubleClick(props: Props) {
    const current = useRef(props.onPress);
    useEffect(() => {
      current.current = props.onPress;
    });
    // Made once per mounted component: a new guard at each render would forget when the last press
    // came.
    const onPress = useMemo(() => leading((event: GestureResponderEvent) => current.current?.(event), 300), []);
    return <Touchable {...props} onPress={onPress} />;
  };
}
