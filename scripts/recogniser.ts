import { copyFileSync, mkdirSync } from 'node:fs';
import { basename, join } from 'node:path';

/** Reads the text of passports in a browser. The browser loads one of the three engines. */
const FILES = [
  'tesseract.js/dist/worker.min.js',
  'tesseract.js-core/tesseract-core.wasm.js',
  'tesseract.js-core/tesseract-core-simd.wasm.js',
  'tesseract.js-core/tesseract-core-relaxedsimd.wasm.js',
  '@tesseract.js-data/eng/4.0.0/eng.traineddata.gz',
];

/** Not among the application's own files: those go to the phones too, which have a recogniser of their own. */
export function copyRecogniser(webFolder: string) {
  const folder = join(webFolder, 'recogniser');
  mkdirSync(folder, { recursive: true });
  for (const file of FILES) copyFileSync(join('node_modules', file), join(folder, basename(file)));
}
