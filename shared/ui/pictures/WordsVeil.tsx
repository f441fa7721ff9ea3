import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

const COLOURS = {
  dark: ['rgba(0,0,0,0)', 'rgba(0,0,0,.55)', 'rgba(0,0,0,.85)'],
  light: ['rgba(255,255,255,0)', 'rgba(255,255,255,.85)', 'rgba(255,255,255,1)'],
} as const;

const FADE = 56;
/** From here on it is as dense as it gets. */
const DENSE = 192;
/** Higher than any card, whose edge cuts the veil off: large texts need all of it. */
const HEIGHT = 1600;

/** A veil that makes words on a picture readable. Put it first in the box of the words: it begins above them, and covers all that follows. */
export const WordsVeil = ({ isLight }: { isLight?: boolean }) => (
  <LinearGradient colors={COLOURS[isLight ? 'light' : 'dark']} locations={[0, FADE / HEIGHT, DENSE / HEIGHT]} style={styles.veil} />
);

const styles = StyleSheet.create({ veil: { position: 'absolute', top: 16 - FADE, left: 0, right: 0, height: HEIGHT, pointerEvents: 'none' } });
