/// <reference types="expo/types/metro-require" />
import ranges from '@fontsource-variable/noto-sans-sc/unicode.json';

/** The font, divided into files of about a hundred letters. A page fetches only the files whose letters it shows. */
const files = require.context('../../../../node_modules/@fontsource-variable/noto-sans-sc/files', false, /-\d+-wght-normal\.woff2$/);

export const slices = Object.entries(ranges)
  .filter(([name]) => name.startsWith('['))
  .map(([name, range]) => ({ range, file: files<number>(`./noto-sans-sc-${name.slice(1, -1)}-wght-normal.woff2`) }));
