import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

const COLOURS = {
  dark: ['rgba(0,0,0,0)', 'rgba(0,0,0,.55)', 'rgba(0,0,0,.85)'],
  light: ['rgba(255,255,255,0)', 'rgba(255,255,255,.85)', 'rgba(255,255,255,1)'],
} as const;

const FADE = 56;
/** In points from the top of the veil: below this, it doesn't become any denser. */
const DENSE = 192;
/** In points: higher than any card, also with large texts. The edge of the card cuts off the rest. */
const HEIGHT = 1600;

/**
 * A dark or light veil that makes words on a picture readable. Put it into the box with the words, before
 * them. It begins a little above the box and covers the picture from there down.
 */
export const WordsVeil = ({ isLight }: { isLight?: boolean }) => (
  <LinearGradient colors={COLOURS[isLight ? 'light' : 'dark']} locations={[0, FADE / HEIGHT, DENSE / HEIGHT]} style={styles.veil} />
);

const styles = StyleSheet.create({ veil: { position: 'absolute', top: 16 - FADE, left: 0, right: 0, height: HEIGHT, pointerEvents: 'none' } });
