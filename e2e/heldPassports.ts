import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { pictureOf } from './passports/choice';

/** Passports that are held before the camera of a page, one after the other. */

interface HeldWindow {
  hold: (picture: string) => Promise<void>;
}

/** Replaces the camera of a page, so this has to be called before the page opens. */
export const bringPassports = (page: Page) =>
  page.addInitScript(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 1280, height: 720 });
    const context = canvas.getContext('2d')!;
    const picture = new Image();
    // The picture moves a little, as in a person's hand.
    const shake = () => (Math.random() - 0.5) * 6;
    setInterval(() => {
      context.fillRect(0, 0, canvas.width, canvas.height);
      if (picture.complete && picture.src) context.drawImage(picture, shake(), shake(), canvas.width, canvas.height);
    }, 100);
    Object.assign(window, {
      hold: (source: string) =>
        new Promise((resolve) => {
          picture.onload = resolve;
          picture.src = source;
        }),
    });
    navigator.mediaDevices.getUserMedia = () => Promise.resolve(canvas.captureStream(10));
  });

/** The first picture of the film that other journeys show to the camera. */
function portugal(): Buffer {
  const film = readFileSync('e2e/passports/films/portugal.mjpeg');
  return film.subarray(0, film.indexOf(Buffer.from([0xff, 0xd9])) + 2);
}

/** Holds the passport with this number before the camera. */
export async function hold(page: Page, number: string) {
  const picture = number === 'CC263871' ? portugal() : readFileSync(pictureOf(number));
  await page.evaluate((source) => (window as unknown as HeldWindow).hold(source), `data:image/jpeg;base64,${picture.toString('base64')}`);
}
