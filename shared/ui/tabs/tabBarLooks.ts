import { THEME } from '../theme/theme';
import { APP_TAB_HEIGHT, type TabBarLook } from './TabBar';

/** These backgrounds aren't transparent, because texts that scroll under the bar would mix with its labels. */
const dense = { dark: '#262626', light: THEME.WHITE };
const white = { dark: THEME.WHITE, light: THEME.WHITE };
/** The colours of selected tabs. The blue of links is too dark for a dark bar, and a little too pale for small letters on a light bar. */
const link = { dark: '#8AB4F8', light: THEME.BLUE };

/** The looks of the bar with the main tabs. */
export const MAIN_TAB_BAR: Record<'global' | 'mainland', TabBarLook> = {
  global: {
    darkRoute: 'Tourism',
    selectedColour: { dark: THEME.WHITE, light: THEME.BLUE },
    iconSize: 22,
    glyphWhenUnselected: 'same',
    label: { size: THEME.SMALL, weight: 'semi' },
    background: { dark: THEME.TEXT, light: THEME.WHITE },
    blur: true,
    height: APP_TAB_HEIGHT,
  },
  mainland: {
    darkRoute: 'HomeTab',
    selectedColour: link,
    iconSize: 26,
    glyphWhenUnselected: 'same',
    label: { size: THEME.FONT_S },
    background: dense,
  },
};

/** The looks of the bar on the screen for attaching files. */
export const ATTACHMENT_TAB_BAR: Record<'global' | 'mainland', TabBarLook> = {
  global: { ...MAIN_TAB_BAR.global, darkRoute: undefined },
  mainland: {
    ...MAIN_TAB_BAR.mainland,
    darkRoute: undefined,
    glyphWhenUnselected: 'outline',
    background: white,
  },
};
