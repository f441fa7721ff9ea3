import type { TextStyle } from 'react-native';
import type { LanguageCode } from '@/shared/i18n/catalogue';
import { getLook } from '../theme/looks';

export const face = <Name extends string>(fontFamily: Name) => ({ fontFamily });

const fontGSans = face('GoogleSans-Normal');
export const FontGSansSemiBold = face('GoogleSans-SemiBold');
export const FontGSansBold = face('GoogleSans-Bold');
export const NokoraRegular = face('Nokora-Regular');
export const NokoraBold = face('Nokora-Bold');
export const RobotoMonoBold = face('RobotoMono-Bold');

export type FontFace =
  | `OpenSans-${'Light' | 'Normal' | 'SemiBold' | 'Bold' | 'ExtraBold'}`
  | `GoogleSans-${'Normal' | 'SemiBold' | 'Bold'}`
  | `SFProText-${'Light' | 'Regular' | 'Medium' | 'Semibold' | 'Bold' | 'Heavy'}`
  | `${'Battambang' | 'Nokora' | 'KohSantepheap' | 'RobotoMono'}-${'Regular' | 'Bold'}`
  | 'Moul-Regular';

/** Without a weight, a text is regular. */
export type FontWeight = 'semi' | 'bold';

const LATIN = { regular: fontGSans, semi: FontGSansSemiBold, bold: FontGSansBold };

/**
 * The font for texts in a language, together with the caller's style for Khmer or for other
 * scripts. Khmer has no semi-bold font. Letters that the Latin font lacks are drawn by the device.
 */
export function switchFont(language?: LanguageCode, weight?: FontWeight, custom?: { customKh?: TextStyle; customEn?: TextStyle }): TextStyle {
  if (language !== 'kh') return { ...LATIN[weight ?? 'regular'], ...custom?.customEn };
  return { ...face(getLook().khmer[weight === 'bold' ? 'bold' : 'regular']), ...custom?.customKh };
}

/** Finds the weight of a font from its name. */
export const weightOf = (fontFamily = ''): 400 | 600 | 700 => (fontFamily.endsWith('-Bold') ? 700 : fontFamily.endsWith('-SemiBold') ? 600 : 400);

export const isKhmerFace = (fontFamily?: string) => /^(KohSantepheap|Nokora|Battambang|Moul)-/.test(fontFamily ?? '');

/** Khmer needs higher lines: otherwise the marks above and below its letters are cut off. */
export const lineHeightOf = (fontSize: number, fontFamily?: string) => Math.round(fontSize * (isKhmerFace(fontFamily) ? 1.6 : 1.35));

/** The fonts that all screens in a language use. */
export const facesOf = (language: LanguageCode): FontFace[] =>
  language === 'kh' ? Object.values(getLook().khmer) : Object.values(LATIN).map(({ fontFamily }) => fontFamily);
