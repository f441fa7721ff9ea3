import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { ScrollView } from 'react-native';

const KEYS: Partial<Record<string, number>> = { ArrowDown: 1, PageDown: 1, ArrowUp: -1, PageUp: -1, Home: -Infinity, End: Infinity };

/** After a pause of this length, turning the wheel counts as a new movement. */
const REST = 150;

/**
 * Moves one page for each key press, and one page for each movement of the wheel, however long. Without this, a browser often returns to the page
 * from which it came. While a finger turns the pages, there is nothing after the next page, since a busy browser would go past it after a strong swipe.
 */
export function useSteps(pager: RefObject<ScrollView | null>, isActive: boolean, step: (by: number) => void) {
  const go = useEffectEvent(step);
  useEffect(() => {
    if (!isActive) return;
    const node = pager.current?.getScrollableNode() as HTMLElement | undefined;
    let last = -Infinity;

    const endAfter = (pages: string) => {
      const content = node?.firstElementChild as HTMLElement | undefined;
      if (content) Object.assign(content.style, { maxHeight: pages, overflow: pages && 'clip' });
    };
    const showAll = () => endAfter('');
    const limit = () => {
      if (node) endAfter(`${(Math.round(node.scrollTop / node.clientHeight) + 2) * node.clientHeight}px`);
    };
    const turn = (event: WheelEvent) => {
      // With this key the wheel zooms the page.
      if (event.ctrlKey) return;
      event.preventDefault();
      showAll();
      if (event.timeStamp - last > REST && event.deltaY) go(Math.sign(event.deltaY));
      last = event.timeStamp;
    };
    const press = (event: KeyboardEvent) => {
      const by = KEYS[event.key];
      if (!by || event.ctrlKey || event.metaKey || event.altKey) return;
      event.preventDefault();
      showAll();
      go(by);
    };

    const ending = new AbortController();
    const { signal } = ending;
    node?.addEventListener('touchstart', limit, { passive: true, signal });
    node?.addEventListener('wheel', turn, { passive: false, signal });
    window.addEventListener('keydown', press, { signal });
    window.addEventListener('resize', showAll, { signal });
    return () => {
      ending.abort();
      showAll();
    };
  }, [pager, isActive]);
}
