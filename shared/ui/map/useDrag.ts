import { useRef } from 'react';
import type { GestureResponderEvent, GestureResponderHandlers } from 'react-native';

/** In points: when the finger moves less, this is a press and not a movement. */
const SLACK = 6;

const placeOf = ({ nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent) => ({ x: pageX, y: pageY, time: timestamp });

/** Follows a finger or a mouse up and down. Presses and sideways movements still reach the children. */
export function useDrag(onMove: (up: number) => void, onEnd: (up: number, pointsPerMillisecond: number) => void): GestureResponderHandlers {
  const start = useRef({ x: 0, y: 0 });
  const last = useRef({ y: 0, time: 0, speed: 0 });
  const isDragged = useRef(false);

  const begin = (event: GestureResponderEvent) => {
    const { x, y, time } = placeOf(event);
    start.current = { x, y };
    last.current = { y, time, speed: 0 };
    isDragged.current = false;
    return false;
  };
  const isAlong = (event: GestureResponderEvent) => {
    const { x, y } = placeOf(event);
    const [aside, along] = [Math.abs(x - start.current.x), Math.abs(y - start.current.y)];
    return along > SLACK && along > aside;
  };
  const follow = (event: GestureResponderEvent) => {
    isDragged.current ||= isAlong(event);
    if (!isDragged.current) return;
    const { y, time } = placeOf(event);
    const before = last.current;
    last.current = { y, time, speed: (before.y - y) / Math.max(1, time - before.time) };
    onMove(start.current.y - y);
  };
  const end = () => {
    if (isDragged.current) onEnd(start.current.y - last.current.y, last.current.speed);
  };

  return {
    onStartShouldSetResponderCapture: begin,
    // A fast mouse leaves the view with its first movement. The view gets this movement only if it has taken the press.
    onStartShouldSetResponder: () => true,
    onMoveShouldSetResponderCapture: isAlong,
    onResponderMove: follow,
    onResponderRelease: end,
    onResponderTerminate: end,
  };
}
