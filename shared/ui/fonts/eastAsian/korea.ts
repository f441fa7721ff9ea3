/// <reference types="expo/types/metro-require" />
import ranges from '@fontsource-variable/noto-sans-kr/unicode.json';

/** The font cut into files of about a hundred letters, of which a page fetches those that it shows. */
const files = require.context('../../../../node_modules/@fontsource-variable/noto-sans-kr/files', false, /-\d+-wght-normal\.woff2$/);

/** It has Chinese letters as well: laid over those of the device, they would mix two hands in one Chinese word. */
const isHangul = (range: string) => {
  const first = parseInt(range.replace('U+', ''), 16);
  return (first >= 0x1100 && first < 0x1200) || (first >= 0x3130 && first < 0x3190) || (first >= 0xac00 && first < 0xd800);
};

const hangulOf = (ranges: string) => ranges.split(/,\s*/).filter(isHangul).join(',');

export const slices = Object.entries(ranges)
  .filter(([name]) => name.startsWith('['))
  .map(([name, range]) => ({ range: hangulOf(range), file: files<number>(`./noto-sans-kr-${name.slice(1, -1)}-wght-normal.woff2`) }))
  .filter(({ range }) => range !== '');
