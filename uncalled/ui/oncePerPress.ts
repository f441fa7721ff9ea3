/** Carries out only the first of several calls. Every call begins the pause anew, and calls during the pause are dropped. */
export function leading<Arguments extends unknown[]>(action: (...args: Arguments) => void, pause: number) {
  let last = Number.NEGATIVE_INFINITY;
  return (...args: Arguments) => {
    const now = Date.now();
    const isFirst = now - last > pause;
    last = now;
    if (isFirst) action(...args);
  };
}
