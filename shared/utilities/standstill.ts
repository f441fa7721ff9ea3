/** Gives something up that has stood still for so long. Call `moved` whenever it goes on, and `end` when it is over. */
export function watchStandstill(milliseconds: number, giveUp: () => void) {
  let timer = setTimeout(giveUp, milliseconds);
  const end = () => clearTimeout(timer);
  const moved = () => {
    end();
    timer = setTimeout(giveUp, milliseconds);
  };
  return { moved, end };
}
