/** How a view follows the scrolling of its page. */
export interface Follow {
  /** After so many points it has gone all of its way. */
  over: number;
  /** It does the same while the page is pulled down. */
  bothWays?: boolean;
  opacity?: readonly [atRest: number, inTheEnd: number];
  /** How far it moves up. */
  lift?: number;
  scale?: number;
}

/** Where the view is when the page has moved up by `y` points. */
export function followAt(y: number, { over, bothWays, opacity: [first, last] = [1, 1], lift = 0, scale = 1 }: Follow) {
  'worklet';
  const way = Math.min(Math.max(bothWays ? Math.abs(y) : y, 0) / over, 1);
  return { opacity: first + (last - first) * way, translateY: -lift * way, scale: 1 + (scale - 1) * way };
}
