import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { ScrollView } from 'react-native';

const KEYS: Partial<Record<string, number>> = { ArrowDown: 1, PageDown: 1, ArrowUp: -1, PageUp: -1, Home: -Infinity, End: Infinity };

/** A wheel that has stood still for so long begins a new movement. */
const REST = 150;

/** One page a key, and one a turn of the wheel however far it goes: by itself a browser falls back to the page it comes from. */
export function useSteps(pager: RefObject<ScrollView | null>, isActive: boolean, step: (by: number) => void) {
  const go = useEffectEvent(step);
  useEffect(() => {
    if (!isActive) return;
    const node = pager.current?.getScrollableNode() as HTMLElement | undefined;
    let last = -Infinity;

    const turn = (event: WheelEvent) => {
      // With this key a wheel makes the page larger.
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
