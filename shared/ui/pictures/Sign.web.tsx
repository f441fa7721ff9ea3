/*
 * Draws signs in the browser as characters of icon fonts. When this module loads, it starts
 * fetching both fonts; a font that arrives is registered with the document and then marked in a
 * shared store. A sign looks up its character in the glyph tables, subscribes to the mark of the
 * font it needs, and appears by itself once that mark is set.
 */
import material from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialCommunityIcons.json';
import ionicons from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json';
import { Asset } from 'expo-asset';
import { Text } from 'react-native';
import { create } from 'zustand';
import type { GlyphSet } from '@/shared/domain/menus';
import type { SignProps } from './Sign.types';

/** The build removes all signs from these fonts that no source file names (`scripts/web/cutSigns.ts`). */
const CHARACTERS: Record<GlyphSet, Partial<Record<string, number>>> = { ionicons, material };
const FONTS: Record<GlyphSet, number> = {
  ionicons: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf'),
  material: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialCommunityIcons.ttf'),
};

/**
 * In milliseconds: a font that failed to load is fetched again after five seconds.
 */
const TRY_AGAIN = 5_000;

/** The fonts that have loaded. Signs wait for their font, because they would be empty boxes without it. */
const useFonts = create<Partial<Record<GlyphSet, true>>>(() => ({}));

/**
 * Never rejects: a failure at any step, from finding the address to loading the file, leads to
 * another full attempt later, with no limit on the number of attempts.
 */
async function bringFont(set: GlyphSet): Promise<void> {
  try {
    // The font family is registered under the name of the set, and `Sign` uses that same name as
    // its `fontFamily`. The font is added only after it has loaded.
    document.fonts.add(await new FontFace(set, `url("${Asset.fromModule(FONTS[set]).uri}")`).load());
    // This must come after the font is added, because it makes the waiting signs draw. The store
    // merges the new mark, so the mark of the other font stays.
    useFonts.setState({ [set]: true });
  } catch {
    setTimeout(() => void bringFont(set), TRY_AGAIN);
  }
}
void bringFont('ionicons');
void bringFont('material');

export function Sign({ name, set, size, color }: SignProps) {
  // A name that is missing from the requested set is taken from the other one: with "material" and
  // a name that only Ionicons has, `home` is "ionicons". The name must exist in one of the two
  // sets.
  const home = name in CHARACTERS[set] ? set : set === 'material' ? 'ionicons' : 'material';
  // Selects the mark of one font only, so the arrival of the other font doesn't draw this sign
  // again.
  const isReady = useFonts((fonts) => fonts[home]);
  return isReady && <Text style={{ fontFamily: home, fontSize: size, color }}>{String.fromCodePoint(CHARACTERS[home][name]!)}</Text>;
}
