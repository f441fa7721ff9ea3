import { THEME } from './theme';

/** Reads red, green and blue (0 to 255) and the opacity of a colour that is written as hex, rgb or rgba. */
export function channels(colour: string): [number, number, number, number] {
  if (colour.startsWith('#')) {
    const digits = colour.length === 4 ? colour.replace(/[^#]/g, '$&$&') : colour;
    const [red = 0, green = 0, blue = 0, alpha = 255] = (digits.slice(1).match(/../g) ?? []).map((pair) => Number.parseInt(pair, 16));
    return [red, green, blue, alpha / 255];
  }
  const [red = 0, green = 0, blue = 0, alpha = 1] = (colour.match(/[\d.]+/g) ?? []).map(Number);
  return [red, green, blue, alpha];
}

function luminance([red, green, blue]: readonly number[]) {
  const linear = (channel = 0) => (channel <= 10.31 ? channel / 3294.6 : ((channel / 255 + 0.055) / 1.055) ** 2.4);
  return 0.2126 * linear(red) + 0.7152 * linear(green) + 0.0722 * linear(blue);
}

/** The contrast between a text and its background, from 1 to 21. Texts need at least 4.5 to be readable. */
export function contrast(text: string, ground: string): number {
  const under = channels(ground);
  const [red, green, blue, alpha] = channels(text);
  const seen = [red, green, blue].map((channel, index) => channel * alpha + under[index]! * (1 - alpha));
  const [darker = 0, lighter = 0] = [luminance(seen), luminance(under)].sort((a, b) => a - b);
  return (lighter + 0.05) / (darker + 0.05);
}

/** The colour for a text on a coloured surface: white, or dark if white couldn't be read. */
export const textOn = (surface: string) => (contrast(THEME.WHITE, surface) >= 4.5 ? THEME.WHITE : THEME.TEXT);
