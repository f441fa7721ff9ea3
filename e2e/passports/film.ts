import { mkdirSync, writeFileSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { chromium as browserPath } from '../../scripts/chromium';
import { KEPT_PICTURES, pictureOf } from './choice';
import { CONDITIONS } from './conditions';
import { DOCUMENTS } from './documents';
import { photograph } from './photograph';

/*
 * Writes the film that journeys show to the browser's camera, and the pictures of the
 * unit tests. Needs the font of travel documents (Debian: fonts-ocr-b):
 *   npx tsx e2e/passports/film.ts
 */
const FILM = 'e2e/passports/films/portugal.mjpeg';
const PICTURES = 4;
const QUALITY = 0.6;

async function film() {
  for (const path of [FILM, pictureOf('')]) mkdirSync(path.slice(0, path.lastIndexOf('/')), { recursive: true });
  const browser = await chromium.launch({ executablePath: browserPath() });
  const page = await browser.newPage();
  writeFileSync(FILM, Buffer.concat(await photograph(page, DOCUMENTS[0], { noise: 0.01 }, PICTURES, QUALITY)));
  for (const { number, document, condition } of KEPT_PICTURES) {
    const [picture] = await photograph(page, document, CONDITIONS[condition], 1, QUALITY);
    writeFileSync(pictureOf(number), picture);
  }
  await browser.close();
}

void film();
