/// <reference types="expo/types/metro-require" />
import ranges from '@fontsource-variable/noto-sans-kr/unicode.json';

/** The font, divided into files of about a hundred letters. A page fetches only the files whose letters it shows. */
const files = require.context('../../../../node_modules/@fontsource-variable/noto-sans-kr/files', false, /-\d+-wght-normal\.woff2$/);

/** Only the Korean letters of this font are used. Its Chinese letters would replace some of the device's, so that one word had letters of two fonts. */
const isHangul = (range: string) => {
  const first = parseInt(range.replace('U+', ''), 16);
  return (first >= 0x1100 && first < 0x1200) || (first >= 0x3130 && first < 0x3190) || (first >= 0xac00 && first < 0xd800);
};

const hangulOf = (ranges: string) => ranges.split(/,\s*/).filter(isHangul).join(',');

export const slices = Object.entries(ranges)
  .filter(([name]) => name.startsWith('['))
  .map(([name, range]) => ({ range: hangulOf(range), file: files<number>(`./noto-sans-kr-${name.slice(1, -1)}-wght-normal.woff2`) }))
  .filter(({ range }) => range !== '');
