/*
 * Draws the animation as SVG inside an empty view, with a player that is imported only after
 * mounting. A change of source, loop, speed or reduced motion destroys the animation and starts a
 * new one.
 */
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { LottieProps } from './Lottie.types';
import { useReducedMotion } from '../motion/useReducedMotion';

/** Plays a vector animation, or shows a still picture when the person has chosen less movement. */
export function Lottie({ source, style, loop = true, speed = 1 }: LottieProps) {
  const still = useReducedMotion();
  const frame = useRef<View>(null);
  useEffect(() => {
    // The import can finish after the cleanup. Without this mark, it would then start an animation
    // that nothing destroys.
    let gone = false;
    let destroy = () => {};
    void import('lottie-web/build/player/lottie_light').then(({ default: player }) => {
      if (gone) return;
      const animation = player.loadAnimation({
        container: frame.current as unknown as HTMLElement,
        animationData: source,
        renderer: 'svg',
        autoplay: !still,
        loop,
      });
      animation.setSpeed(speed);
      destroy = () => animation.destroy();
    });
    return () => {
      gone = true;
      destroy();
    };
  }, [source, loop, speed, still]);
  return <View ref={frame} aria-hidden style={[{ aspectRatio: source.w / source.h }, style]} />;
}
