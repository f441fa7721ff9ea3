import { useRef } from 'react';
import type { GestureResponderEvent, GestureResponderHandlers } from 'react-native';

/** A finger that moves less has pressed. */
const SLACK = 6;

const placeOf = ({ nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent) => ({ x: pageX, y: pageY, time: timestamp });

/** Follows a finger up and down; presses and movements to the side are left to what lies there. */
export function useDrag(onMove: (up: number) => void, onEnd: (up: number, pointsPerMillisecond: number) => void): GestureResponderHandlers {
  const start = useRef({ x: 0, y: 0, time: 0 });
  const last = useRef({ y: 0, time: 0, speed: 0 });

  const begin = (event: GestureResponderEvent) => {
    start.current = placeOf(event);
    last.current = { ...start.current, speed: 0 };
    return false;
  };
  const takesOver = (event: GestureResponderEvent) => {
    const { x, y } = placeOf(event);
    const [aside, along] = [Math.abs(x - start.current.x), Math.abs(y - start.current.y)];
    return along > SLACK && along > aside;
  };
  const follow = (event: GestureResponderEvent) => {
    const { y, time } = placeOf(event);
    const before = last.current;
    last.current = { y, time, speed: (before.y - y) / Math.max(1, time - before.time) };
    onMove(start.current.y - y);
  };
  const end = () => onEnd(start.current.y - last.current.y, last.current.speed);

  return {
    onStartShouldSetResponderCapture: begin,
    onMoveShouldSetResponderCapture: takesOver,
    onResponderMove: follow,
    onResponderRelease: end,
    onResponderTerminate: end,
  };
}
