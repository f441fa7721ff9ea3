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

/** "semi" and "bold"; anything else is regular. */
export type FontWeight = 'semi' | 'bold';

const LATIN = { regular: fontGSans, semi: FontGSansSemiBold, bold: FontGSansBold };

/**
 * The font of a text in a language, with the caller's own style for that script
 * laid over it. Khmer has no semi-bold; letters that the Latin family lacks are
 * drawn by the device.
 */
export function switchFont(language?: LanguageCode, weight?: FontWeight, custom?: { customKh?: TextStyle; customEn?: TextStyle }): TextStyle {
  if (language !== 'kh') return { ...LATIN[weight ?? 'regular'], ...custom?.customEn };
  return { ...face(getLook().khmer[weight === 'bold' ? 'bold' : 'regular']), ...custom?.customKh };
}

/** Each file has one weight, told by its name. */
export const weightOf = (fontFamily = ''): 400 | 600 | 700 => (fontFamily.endsWith('-Bold') ? 700 : fontFamily.endsWith('-SemiBold') ? 600 : 400);

export const isKhmerFace = (fontFamily?: string) => /^(KohSantepheap|Nokora|Battambang|Moul)-/.test(fontFamily ?? '');

/** Khmer marks stand above and below the letters; a tighter line cuts them. */
export const lineHeightOf = (fontSize: number, fontFamily?: string) => Math.round(fontSize * (isKhmerFace(fontFamily) ? 1.6 : 1.35));

/** The faces that every screen of a language shows. */
export const facesOf = (language: LanguageCode): FontFace[] =>
  language === 'kh' ? Object.values(getLook().khmer) : Object.values(LATIN).map(({ fontFamily }) => fontFamily);
