/*
 * Puts two press targets on one card. An invisible pressable fills the whole card and calls
 * `onOpenMap`, and what is visible lies above it and lets touches through, except for the button
 * that calls the police number. The caller decides what opening the map means; the call is made
 * here.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { callNumber } from '@/services/links';
import { POLICE_NUMBER } from '@/shared/domain/stations/stationKinds';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { IMAGES } from '@/shared/ui/pictures/images';
import { Picture } from '@/shared/ui/pictures/Picture';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/**
 * Shared by the large phone icon and the ring around it, so that they look like one sign.
 */
const GREEN = '#4EE073';

/** A card with a button that calls the police. A press anywhere else on the card opens the map of nearby help. */
export function EmergencyCall({ onOpenMap }: { onOpenMap: () => void }) {
  // The reader's text size from the system settings. It widens the base of the texts in the lower
  // strip: 100 at a scale of 1, 200 at a scale of 2. With large text the strip therefore wraps
  // earlier instead of squeezing the words into a narrow column.
  const { fontScale } = useWindowDimensions();
  // The order of the layers matters. The pressable comes after the ring, so it also takes the
  // touches there, and before the body and the strip, which would otherwise be covered by it. It
  // has no content of its own, so its label and hint tell a screen reader what the strip shows to
  // the eye.
  return (
    <LinearGradient colors={['#084480', '#4A85BF']} style={[STYLES.card, styles.card]}>
      <View style={styles.ring}>
        <Glyph name="call" size={88} color={GREEN} />
      </View>
      <Pressable
        accessibilityRole="link"
        accessibilityLabel={strings('Emergencyservices')}
        accessibilityHint={strings('EmergencyservicesDes')}
        onPress={onOpenMap}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.body}>
        <View style={styles.head}>
          <Picture alt="" source={IMAGES.BRASK} style={styles.logo} />
          <View style={STYLES.flx1}>
            <Text style={styles.police}>{strings('Brask')}</Text>
            <Text weight="bold" style={styles.title}>
              {strings('emergencyCall')}
            </Text>
          </View>
        </View>
        <PressableScale accessibilityLabel={`${strings('emergencyCall')} ${POLICE_NUMBER}`} onPress={() => void callNumber(POLICE_NUMBER)} style={styles.call}>
          <Glyph name="call" size={THEME.FONT_H4} color={THEME.WHITE} />
          <Text weight="bold" style={styles.number}>
            {POLICE_NUMBER}
          </Text>
        </PressableScale>
      </View>
      <View style={styles.strip}>
        <Picture alt="" source={IMAGES.MAP} style={styles.map} />
        <View style={[styles.reason, { flexBasis: 100 * fontScale }]}>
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
    </LinearGradient>
  );
}

/**
 * The ring is a circle because its radius is half of its 200 width, and 56 of that width lie
 * outside the card and are cut off. The call button's left margin of 52 is the logo's 40 plus the
 * gap of 12, which lines it up with the title. The strip takes no touches at all, so `go` only
 * looks like a button and a press on it opens the map. A real button placed in the strip would get
 * no presses unless its `pointerEvents` changed.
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
  // Only the call button takes touches here. All other touches go through to the card below, which opens the map.
  body: { gap: 12, padding: 16, pointerEvents: 'box-none' },
  head: { flexDirection: 'row', gap: 12, pointerEvents: 'none' },
  logo: { width: 40, height: 40, borderRadius: 20 },
  police: { fontSize: THEME.FONT_P, color: THEME.WHITE },
  title: { fontSize: THEME.FONT_H3, color: THEME.WHITE },
  call: {
    ...STYLES.rows,
    alignSelf: 'flex-start',
    gap: 8,
    minHeight: 48,
    marginLeft: 52,
    paddingHorizontal: 20,
    borderRadius: THEME.RADIUS_BUTTON,
    backgroundColor: '#0D652D',
  },
  number: { fontSize: THEME.FONT_H3, color: THEME.WHITE },
  strip: { ...STYLES.rows, flexWrap: 'wrap', gap: 12, padding: 12, pointerEvents: 'none', backgroundColor: 'rgba(0,32,96,.5)' },
  map: { width: 44, height: 44, borderRadius: THEME.RADIUS },
  services: { fontSize: THEME.FONT, color: THEME.WHITE },
  description: { fontSize: THEME.FONT_S, color: THEME.WHITE },
  reason: { flexGrow: 1, flexShrink: 1 },
  go: { marginLeft: 'auto', paddingVertical: 6, paddingHorizontal: 12, borderRadius: THEME.RADIUS_BUTTON, backgroundColor: THEME.WHITE },
  goText: { fontSize: THEME.FONT_P, color: THEME.BLUE_LABEL },
});
