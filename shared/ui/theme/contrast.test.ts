/*
 * Guards the theme's colours: a changed colour fails here if its listed pairs drop below a
 * contrast of 4.5.
 */
import { expect, test } from 'vitest';
import { contrast, textOn } from './contrast';
import { THEME } from './theme';

const { WHITE, BACKGROUND_PRIMARY, LIGHT_BLUE } = THEME;

test.each([
  [WHITE, ['TEXT', 'SUB_TEXT', 'LINK', 'ACTIVE_LABEL', 'RED', 'DARKGREEN', 'DARKRED']],
  [BACKGROUND_PRIMARY, ['TEXT', 'DARK_TEXT', 'BLUE_LABEL', 'DARKGREEN', 'DARKRED']],
  [LIGHT_BLUE, ['TEXT', 'BLUE_LABEL']],
  [THEME.CYAN_LINE[0], ['TEXT', 'DARK_BLUE_LABEL']],
] as const)('texts on %s can be read', (ground, names) => {
  // Collecting the names makes a failure list all weak colours of that background at once.
  const weak = names.filter((name) => contrast(THEME[name], ground) < 4.5);
  expect(weak).toEqual([]);
});

// The two surfaces cover both results of `textOn`.
test('picks a text colour for a surface', () => {
  expect(textOn(THEME.LINK)).toBe(WHITE);
  expect(textOn(THEME.GREEN)).toBe(THEME.TEXT);
});
