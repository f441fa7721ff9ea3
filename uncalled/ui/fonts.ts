/*
 * Gives each font face a constant, made by `face` once when the module loads. A weight is part of
 * the face's name, so bolder text takes another constant, such as `fontBold` in place of
 * `fontNormal`.
 */
import { face, type FontFace } from '@/shared/ui/fonts/fonts';

/** Names one of the app's fonts, with its weight, as the font file is named when it is loaded. */
export interface FontStyle {
  fontFamily: FontFace;
}

export const fontLight = face('OpenSans-Light');
export const fontNormal = face('OpenSans-Normal');
export const fontSemiBold = face('OpenSans-SemiBold');
export const fontBold = face('OpenSans-Bold');
export const fontExtraBold = face('OpenSans-ExtraBold');
export const Battambang = face('Battambang-Regular');
export const BattambangBold = face('Battambang-Bold');
export const SFProTextLight = face('SFProText-Light');
export const SFProTextMedium = face('SFProText-Medium');
export const SFProTextRegular = face('SFProText-Regular');
export const SFProTextSemibold = face('SFProText-Semibold');
export const SFProTextBold = face('SFProText-Bold');
export const SFProTextHeavy = face('SFProText-Heavy');
export const Moul = face('Moul-Regular');
export const RobotoMonoRegular = face('RobotoMono-Regular');
/**
 * Both Hanuman constants name KohSantepheap faces, so a search for the font's own name finds them
 * only here.
 */
export const HanumanRegular = face('KohSantepheap-Regular');
export const HanumanBold = face('KohSantepheap-Bold');
