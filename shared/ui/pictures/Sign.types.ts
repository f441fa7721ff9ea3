import type { GlyphName, GlyphSet } from '@/shared/domain/menus';

export interface SignProps {
  name: GlyphName;
  /** Where a name stands for two drawings, this one's is taken. */
  set: GlyphSet;
  size: number;
  color: string;
}
