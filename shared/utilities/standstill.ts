/** Calls `giveUp` when work has made no progress for so long. Call `moved` after every progress, and `end` when the work has finished. */
export function watchStandstill(milliseconds: number, giveUp: () => void) {
  let timer = setTimeout(giveUp, milliseconds);
  const end = () => clearTimeout(timer);
  const moved = () => {
    end();
    timer = setTimeout(giveUp, milliseconds);
  };
  return { moved, end };
}
