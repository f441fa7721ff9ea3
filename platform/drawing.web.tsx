/*
 * Offers the browser's own SVG elements under the names of the native package. Only `Svg` needs a
 * component, to turn the accessibility properties into `role` and `aria-label`.
 */
import type { ComponentProps } from 'react';
import type { SvgProps } from 'react-native-svg';

/** Browsers draw SVG elements without a package. */
export const Svg = ({ accessibilityLabel, accessibilityRole, ...rest }: SvgProps) => (
  <svg {...(rest as ComponentProps<'svg'>)} role={accessibilityRole === 'image' ? 'img' : undefined} aria-label={accessibilityLabel} />
);
export const Circle = 'circle';
export const Path = 'path';
export const Rect = 'rect';
