import type { Page } from '@playwright/test';
import { decode } from 'jpeg-js';
import decodeQR from 'qr/decode.js';

/** What a scanner reads from a picture of the screen. */
export const readScreen = async (page: Page): Promise<string> => decodeQR(decode(await page.screenshot({ type: 'jpeg', quality: 80 })));

/** What a scanner reads from a picture that the page has shared as a file. */
export async function readPicture(page: Page, png: Buffer): Promise<string> {
  const jpeg = await page.evaluate(
    async (address) => {
      const picture = await createImageBitmap(await (await fetch(address)).blob());
      const canvas = Object.assign(document.createElement('canvas'), { width: picture.width, height: picture.height });
      canvas.getContext('2d')?.drawImage(picture, 0, 0);
      return canvas.toDataURL('image/jpeg').split(',')[1] ?? '';
    },
    `data:image/png;base64,${png.toString('base64')}`,
  );
  return decodeQR(decode(Buffer.from(jpeg, 'base64')));
}
