import { mkdirSync, writeFileSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { chromium as browserPath } from '../../scripts/chromium';
import { DOCUMENTS } from './documents';
import { photograph } from './photograph';

const FOLDER = 'e2e/passports/films';
const PICTURES = 4;

/** Writes the film that journeys show to the browser's camera: pictures one after the other. Run it from the project's folder. */
async function film() {
  const browser = await chromium.launch({ executablePath: browserPath() });
  const pictures = await photograph(await browser.newPage(), DOCUMENTS[0], { noise: 0.01 }, PICTURES, 0.6);
  await browser.close();
  mkdirSync(FOLDER, { recursive: true });
  writeFileSync(`${FOLDER}/portugal.mjpeg`, Buffer.concat(pictures));
}

void film();
