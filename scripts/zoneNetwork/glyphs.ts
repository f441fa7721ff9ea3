import { chromium } from '@playwright/test';
import { CELL_HEIGHT, CELL_WIDTH } from '../../platform/zoneRecogniser/cells';
import { CHARACTERS } from '../../platform/zoneRecogniser/network';
import { chromium as browserPath } from '../chromium';

/** A drawn glyph is so many times as wide and as high as a cell. */
export const DETAIL = 5;
export const GLYPH_WIDTH = CELL_WIDTH * DETAIL;
export const GLYPH_HEIGHT = CELL_HEIGHT * DETAIL;

/** The two forms of the font in travel documents: with round and with sharp ends. */
const FACES = ['OCR B', 'OCR B S'];
/** The distance between characters, and the height of the middle of a capital letter above the line. Both are multiples of the font size. */
const ADVANCE = 0.723;
const MIDDLE = 0.352;

/** For thinner and thicker letters, the drawn ones are blurred by so many pixels and then cut off at different levels of ink. */
const SPREAD = 4;
const LEVELS = [0.25, 0.4, 0.5, 0.6];

/** Draws all characters in several styles, and gives their ink from 0 to 1. The fonts must be installed (Debian: fonts-ocr-b). */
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
