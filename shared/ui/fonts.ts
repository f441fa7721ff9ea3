import type { TextStyle } from 'react-native';
import type { LanguageCode } from '@/shared/i18n/catalogue';
import { getLook } from './looks';

/** A family of the application with its weight. The name is that under which the font file is loaded. */
export interface FontStyle {
  fontFamily: FontFace;
}

const face = <Name extends string>(fontFamily: Name) => ({ fontFamily });

export const fontLight = face('OpenSans-Light');
export const fontNormal = face('OpenSans-Normal');
export const fontSemiBold = face('OpenSans-SemiBold');
export const fontBold = face('OpenSans-Bold');
export const fontExtraBold = face('OpenSans-ExtraBold');
export const fontGSans = face('GoogleSans-Normal');
export const FontGSansSemiBold = face('GoogleSans-SemiBold');
export const FontGSansBold = face('GoogleSans-Bold');
export const Battambang = face('Battambang-Regular');
export const BattambangBold = face('Battambang-Bold');
export const SFProTextLight = face('SFProText-Light');
export const SFProTextMedium = face('SFProText-Medium');
export const SFProTextRegular = face('SFProText-Regular');
export const SFProTextSemibold = face('SFProText-Semibold');
export const SFProTextBold = face('SFProText-Bold');
export const SFProTextHeavy = face('SFProText-Heavy');
export const Moul = face('Moul-Regular');
export const NokoraRegular = face('Nokora-Regular');
export const NokoraBold = face('Nokora-Bold');
export const RobotoMonoRegular = face('RobotoMono-Regular');
export const RobotoMonoBold = face('RobotoMono-Bold');
export const HanumanRegular = face('KohSantepheap-Regular');
export const HanumanBold = face('KohSantepheap-Bold');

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

/** The faces that every screen of a language shows; codes and passport numbers are monospaced. */
export const facesOf = (language: LanguageCode): FontFace[] => {
  const faces = language === 'kh' ? Object.values(getLook().khmer) : Object.values(LATIN).map(({ fontFamily }) => fontFamily);
  return [...faces, RobotoMonoBold.fontFamily];
};
