import { chromium } from '@playwright/test';
import { CELL_HEIGHT, CELL_WIDTH } from '../../platform/zoneRecogniser/cells';
import { CHARACTERS } from '../../platform/zoneRecogniser/network';
import { chromium as browserPath } from '../chromium';

/** Pixels of a drawn glyph for each pixel of a cell. */
export const DETAIL = 5;
export const GLYPH_WIDTH = CELL_WIDTH * DETAIL;
export const GLYPH_HEIGHT = CELL_HEIGHT * DETAIL;

/** The font of travel documents, printed with round and with sharp ends. */
const FACES = ['OCR B', 'OCR B S'];
/** How far a character stands from the next, and the middle of a capital above the line, in font sizes. */
const ADVANCE = 0.723;
const MIDDLE = 0.352;

/** Blurred and cut at different levels, the ink lies thinner or thicker. */
const SPREAD = 4;
const LEVELS = [0.25, 0.4, 0.5, 0.6];

/** The ink of every character, 0 to 1, in several hands. Needs the fonts (Debian: fonts-ocr-b). */
export async function drawGlyphs(): Promise<Float32Array[][]> {
  const browser = await chromium.launch({ executablePath: browserPath() });
  const page = await browser.newPage();
  const sets = await page.evaluate(
    ({ faces, characters, width, height, advance, middle, spread, levels }) => {
      const size = width / advance;
      const context = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d', { willReadFrequently: true })!;
      return faces.flatMap((face) => {
        context.font = `${size}px "${face}"`;
        if (!document.fonts.check(context.font)) throw new Error(`The font ${face} is missing`);
        const blurred = characters.split('').map((character) => {
          context.filter = `blur(${spread}px)`;
          context.clearRect(0, 0, width, height);
          context.fillText(character, 0, height / 2 + middle * size);
          const pixels = context.getImageData(0, 0, width, height).data;
          return Array.from({ length: width * height }, (_, pixel) => pixels[pixel * 4 + 3] / 255);
        });
        return levels.map((level) => blurred.map((ink) => ink.map((value) => Math.min(1, Math.max(0, (value - level) * 4 + 0.5)))));
      });
    },
    { faces: FACES, characters: CHARACTERS, width: GLYPH_WIDTH, height: GLYPH_HEIGHT, advance: ADVANCE, middle: MIDDLE, spread: SPREAD, levels: LEVELS },
  );
  await browser.close();
  return sets.map((set) => set.map((ink) => Float32Array.from(ink)));
}
