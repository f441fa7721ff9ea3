/// <reference types="expo/types/metro-require" />
import ranges from '@fontsource-variable/noto-sans-sc/unicode.json';

/** The font cut into files of about a hundred letters, of which a page fetches those that it shows. */
const files = require.context('../../../../node_modules/@fontsource-variable/noto-sans-sc/files', false, /-\d+-wght-normal\.woff2$/);

export const slices = Object.entries(ranges)
  .filter(([name]) => name.startsWith('['))
  .map(([name, range]) => ({ range, file: files<number>(`./noto-sans-sc-${name.slice(1, -1)}-wght-normal.woff2`) }));
