import type { GlyphName, GlyphSet } from '@/shared/domain/menus';

export interface SignProps {
  name: GlyphName;
  /** The set of the sign, because both sets may have a sign with the same name. */
  set: GlyphSet;
  size: number;
  color: string;
}
