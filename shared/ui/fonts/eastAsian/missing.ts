import type { LanguageCode } from '@/shared/i18n/catalogue';

export interface Script {
  language: LanguageCode;
  letter: string;
  load: () => Promise<{ slices: { range: string; file: number }[] }>;
}

/** Nearly every device has fonts for these scripts. The app fetches a font only for a device that has none. */
const SCRIPTS: Script[] = [
  { language: 'ch', letter: '中', load: () => import('./ch') },
  { language: 'japan', letter: 'あ', load: () => import('./japan') },
  { language: 'korea', letter: '한', load: () => import('./korea') },
];

/** Draws a letter and gives its picture. All letters that a device can't draw give the same picture. */
function looksOf(letter: string) {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 24;
  const context = canvas.getContext('2d');
  if (context) context.font = '16px sans-serif';
  context?.fillText(letter, 2, 18);
  return canvas.toDataURL();
}

/** The scripts for which this browser has no font; with `only`, just the script of this language. */
export function missingScripts(only?: LanguageCode): Script[] {
  const scripts = SCRIPTS.filter(({ language }) => !only || language === only);
  if (!scripts.length) return scripts;
  const unknown = looksOf('\u{10FFFD}');
  return scripts.filter(({ letter }) => looksOf(letter) === unknown);
}
