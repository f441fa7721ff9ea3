import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { ScrollView } from 'react-native';

const KEYS: Partial<Record<string, number>> = { ArrowDown: 1, PageDown: 1, ArrowUp: -1, PageUp: -1, Home: -Infinity, End: Infinity };

/** After a pause of this length, turning the wheel counts as a new movement. */
const REST = 150;

/**
 * Moves one page for each key press, and one page for each movement of the wheel, however long. Without this, a browser often returns to the page
 * from which it came.
 */
export function useSteps(pager: RefObject<ScrollView | null>, isActive: boolean, step: (by: number) => void) {
  const go = useEffectEvent(step);
  useEffect(() => {
    if (!isActive) return;
    const node = pager.current?.getScrollableNode() as HTMLElement | undefined;
    let last = -Infinity;

    const turn = (event: WheelEvent) => {
      // With this key the wheel zooms the page.
      if (event.ctrlKey) return;
      event.preventDefault();
      if (event.timeStamp - last > REST && event.deltaY) go(Math.sign(event.deltaY));
      last = event.timeStamp;
    };
    const press = (event: KeyboardEvent) => {
      const by = KEYS[event.key];
      if (!by || event.ctrlKey || event.metaKey || event.altKey) return;
      event.preventDefault();
      go(by);
    };

    node?.addEventListener('wheel', turn, { passive: false });
    window.addEventListener('keydown', press);
    return () => {
      node?.removeEventListener('wheel', turn);
      window.removeEventListener('keydown', press);
    };
  }, [pager, isActive]);
}
