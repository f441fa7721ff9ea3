/** How a view changes while its page is scrolled. */
export interface Follow {
  /** The change is complete after so many points of scrolling. */
  over: number;
  /** The view changes in the same way while the page is pulled down. */
  bothWays?: boolean;
  opacity?: readonly [atRest: number, inTheEnd: number];
  /** How far the view moves up, in points. */
  lift?: number;
  scale?: number;
}

/** The styles of the view when the page was scrolled by `y` points. */
export function followAt(y: number, { over, bothWays, opacity: [first, last] = [1, 1], lift = 0, scale = 1 }: Follow) {
  'worklet';
  const way = Math.min(Math.max(bothWays ? Math.abs(y) : y, 0) / over, 1);
  return { opacity: first + (last - first) * way, translateY: -lift * way, scale: 1 + (scale - 1) * way };
}
