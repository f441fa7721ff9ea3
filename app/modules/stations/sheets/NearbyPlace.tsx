/*
 * Draws one station as a card with a picture, its title, up to two phone numbers and its address.
 * The press area for the whole card lies at the back, and the styles let touches fall through the
 * other content to it. Just the phone lines catch touches themselves, so the two kinds of press
 * don't collide.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { PoliceStation } from '@/shared/domain/records/places';
import type { GeoObj } from '@/shared/domain/records/references';
import { getStationTitle, renderLogo } from '@/shared/domain/stations/stations';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { IMAGES } from '@/shared/ui/pictures/images';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';
import { PhoneLine } from './PhoneLine';

/** A station in the list. A press on a phone number calls it, and a press anywhere else opens the station. */
export function NearbyPlace({ data, onPress }: { data: PoliceStation; onPress: () => void }) {
  const { language } = useHookLanguage();
  const title = getStationTitle(data, language);
  // In Khmer ("kh") the plain name is used; other languages prefer en_name and fall back to name.
  // A place without a plain name gives nothing, even if it has an en_name.
  const nameOf = (place: GeoObj | null | undefined) => place?.name && ((language !== 'kh' && place.en_name) || place.name);
  // Serves twice: as the picture of a station without an image of its own, and as the substitute
  // handed to TransformImageView.
  const logo = IMAGES[renderLogo(data)];
  const [district, province] = [nameOf(data.district), nameOf(data.province)];

  // The Pressable must stay the first child, since later siblings are drawn above it. Placed last,
  // it would cover the phone lines and take their presses.
  return (
    <View style={styles.card}>
      <Pressable accessibilityRole="button" accessibilityLabel={title} onPress={onPress} style={StyleSheet.absoluteFill} />
      <View style={styles.side}>
        <TransformImageView
          source={data.image?.downloadUrl ? { uri: data.image.downloadUrl } : logo}
          instead={logo}
          size="400"
          contentFit="contain"
          style={styles.picture}
        />
      </View>
      <View style={styles.texts}>
        <Text weight="bold" style={styles.title}>
          {title}
        </Text>
        {!!data.phone_line1 && <PhoneLine number={data.phone_line1} />}
        {!!data.phone_line2 && <PhoneLine number={data.phone_line2} />}
        {(district || province) && (
          <View style={styles.address}>
            <Glyph name="location-outline" size={16} color={THEME.DARK_TEXT} />
            <Text style={styles.place}>
              {district && `${strings('district')} ${district}, `}
              {province && `${strings('province')} ${province}`}
            </Text>
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * The pointerEvents values are part of the behaviour: "none" lets touches pass through a whole
 * block, and "box-none" lets them pass through the box but not its children. That is why PhoneLine
 * still works inside texts. A new child there needs "none", or it will block the card's press.
 */
const styles = StyleSheet.create({
  card: {
    ...STYLES.shadow_facebook,
    flexDirection: 'row',
    minHeight: 145,
    marginHorizontal: 12,
    marginTop: 12,
    borderRadius: THEME.CARD_RADIUS,
    backgroundColor: THEME.WHITE,
  },
  side: { ...STYLES.center, width: '28%', padding: 12, pointerEvents: 'none' },
  picture: { width: '100%', height: 96 },
  texts: { flex: 1, justifyContent: 'center', paddingVertical: 12, paddingRight: 12, pointerEvents: 'box-none' },
  title: { fontSize: THEME.FONT_H6, pointerEvents: 'none' },
  address: { flexDirection: 'row', gap: 8, paddingTop: 4, pointerEvents: 'none' },
  place: { flex: 1, fontSize: THEME.FONT_P, color: THEME.DARK_TEXT },
});
