/** Lets the first of several calls through; each call begins the pause anew. */
export function leading<Arguments extends unknown[]>(action: (...args: Arguments) => void, pause: number) {
  let last = Number.NEGATIVE_INFINITY;
  return (...args: Arguments) => {
    const now = Date.now();
    const isFirst = now - last > pause;
    last = now;
    if (isFirst) action(...args);
  };
}
