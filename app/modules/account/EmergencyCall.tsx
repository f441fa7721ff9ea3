/*
 * Draws a card with two press targets: a button that calls the police number, and the whole
 * remaining surface, which opens the map through `onOpenMap`. The visible texts and pictures take
 * no presses themselves. Two layers lie over them, and their order in the tree decides which one
 * gets a press. The heights of the upper part and of the button come from shared constants, so the
 * button stays inside the room kept free for it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet, View } from 'react-native';
import { callNumber } from '@/services/links';
import { POLICE_NUMBER } from '@/shared/domain/stationKinds';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/Glyph';
import { IMAGES } from '@/shared/ui/images';
import { Picture } from '@/shared/ui/Picture';
import { PressableScale } from '@/shared/ui/PressableScale';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';

/**
 * Shared by the handset and the ring around it, so that both look like one sign.
 */
const GREEN = '#4EE073';

/** Calls the police with one press. Everywhere else the card leads to the map of who helps nearby. */
export function EmergencyCall({ onOpenMap }: { onOpenMap: () => void }) {
  // The order of the last two children matters. The transparent `Pressable` fills the card and
  // comes after the contents, so it lies over them and receives their presses. The call button
  // comes after it and lies on top. If the two changed places, a press on the number would open
  // the map instead of calling.
  return (
    <LinearGradient colors={['#084480', '#4A85BF']} style={[STYLES.card, styles.card]}>
      <View style={styles.ring}>
        <Glyph name="call" size={88} color={GREEN} />
      </View>
      <View style={styles.body}>
        <Picture alt="" source={IMAGES.BRASK} style={styles.logo} />
        <View style={styles.texts}>
          <Text style={styles.police}>{strings('Brask')}</Text>
          <Text weight="bold" style={styles.title}>
            {strings('emergencyCall')}
          </Text>
        </View>
      </View>
      <View style={styles.strip}>
        <Picture alt="" source={IMAGES.MAP} style={styles.map} />
        <View style={STYLES.flx1}>
          <Text weight="semi" style={styles.services}>
            {strings('Emergencyservices')}
          </Text>
          <Text style={styles.description}>{strings('EmergencyservicesDes')}</Text>
        </View>
        <View style={styles.go}>
          <Text weight="semi" style={styles.goText}>
            {strings('goNow')}
          </Text>
        </View>
      </View>

      <Pressable
        accessibilityRole="link"
        accessibilityLabel={strings('Emergencyservices')}
        accessibilityHint={strings('EmergencyservicesDes')}
        onPress={onOpenMap}
        style={StyleSheet.absoluteFill}
      />
      <PressableScale accessibilityLabel={`${strings('emergencyCall')} ${POLICE_NUMBER}`} onPress={() => void callNumber(POLICE_NUMBER)} style={styles.call}>
        <Glyph name="call" size={THEME.FONT_H4} color={THEME.WHITE} />
        <Text weight="bold" style={styles.number}>
          {POLICE_NUMBER}
        </Text>
      </PressableScale>
    </LinearGradient>
  );
}

/**
 * Height kept for the logo and the two texts. Together with `CALL` it gives the body 88 + 52 =
 * 140.
 */
const HEAD = 88;
/**
 * Height kept for the button, which itself is 4 lower: it begins at 88 - 8 = 80, is 52 - 4 = 48
 * high and ends at 128, so 12 remain above the strip.
 */
const CALL = 52;

/**
 * The call button is placed absolutely, so its `left` repeats sizes from the row above: padding
 * 16, logo 40 and gap 12 make 68, the left edge of the texts. Change them together. The ring is a
 * circle because its radius is half its width of 200. It reaches 56 beyond the right edge, where
 * `overflow: 'hidden'` cuts it off.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  ring: {
    ...STYLES.center,
    position: 'absolute',
    top: 12,
    right: -56,
    width: 200,
    height: 200,
    borderWidth: 14,
    borderRadius: 100,
    borderColor: GREEN,
    borderTopColor: 'rgba(255,255,255,.3)',
    opacity: 0.35,
  },
  // The button to call lies over the free room below the texts.
  body: { flexDirection: 'row', gap: 12, height: HEAD + CALL, padding: 16 },
  logo: { width: 40, height: 40, borderRadius: 20 },
  texts: { flex: 1 },
  police: { fontSize: THEME.FONT_P, color: THEME.WHITE },
  title: { fontSize: THEME.FONT_H3, color: THEME.WHITE },
  call: {
    ...STYLES.rows,
    position: 'absolute',
    top: HEAD - 8,
    left: 68,
    gap: 8,
    height: CALL - 4,
    paddingHorizontal: 20,
    borderRadius: THEME.RADIUS_BUTTON,
    backgroundColor: '#0D652D',
  },
  number: { fontSize: THEME.FONT_H3, color: THEME.WHITE },
  strip: { ...STYLES.rows, gap: 12, padding: 12, backgroundColor: 'rgba(0,32,96,.5)' },
  map: { width: 44, height: 44, borderRadius: THEME.RADIUS },
  services: { fontSize: THEME.FONT, color: THEME.WHITE },
  description: { fontSize: THEME.FONT_S, color: THEME.WHITE },
  go: { paddingVertical: 6, paddingHorizontal: 12, borderRadius: THEME.RADIUS_BUTTON, backgroundColor: THEME.WHITE },
  goText: { fontSize: THEME.FONT_P, color: THEME.BLUE_LABEL },
});
