import type { Locator, Page } from '@playwright/test';

interface Place {
  x: number;
  y: number;
}

export const middleOf = async (target: Locator): Promise<Place> => {
  const { x, y, width, height } = (await target.boundingBox())!;
  return { x: x + width / 2, y: y + height / 2 };
};

/** A finger on the screen of a slow phone. The browser itself finds out whether it taps or scrolls. */
export async function slowPhone(page: Page) {
  const phone = await page.context().newCDPSession(page);
  await phone.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Place[]) => phone.send('Input.dispatchTouchEvent', { type, touchPoints });
  // The events follow one another as quickly as a real hand's, however busy the machine is.
  const draw = (from: Place, steps: readonly Place[]) =>
    Promise.all([touch('touchStart', from), ...steps.map(({ x, y }) => touch('touchMove', { x: from.x + x, y: from.y + y })), touch('touchEnd')]);
  return {
    /** Taps as an unsteady hand does. */
    tap: (place: Place) =>
      draw(place, [
        { x: 4, y: -3 },
        { x: -3, y: 5 },
        { x: 2, y: 6 },
      ]),
    flickUp: (place: Place) =>
      draw(
        place,
        [20, 60, 120, 200, 300].map((way) => ({ x: 0, y: -way })),
      ),
  };
}
