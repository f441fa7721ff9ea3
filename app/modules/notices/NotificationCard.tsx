/*
 * Draws one entry of the list of notices in one of two frames around the same content. With a
 * detailKey the frame can be pressed and has a chevron; without one, or with an empty one, it is a
 * plain view, so nothing invites a press that would have no effect. openNotice tests the same
 * field, so the two conditions have to change together.
 */
import { StyleSheet, View } from 'react-native';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { IMAGES } from '@/shared/ui/pictures/images';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';
import { fromNow } from '@/shared/utilities/dateTexts';
import type { Notice } from './notices';

/** A notice. If it belongs to a visa application, a press opens that application. */
export const NotificationCard = ({ item, onPress }: { item: Notice; onPress: () => void }) =>
  item.detailKey ? (
    <PressableScale haptic onPress={onPress} style={styles.card}>
      <Words {...item} />
      <Glyph name="chevron-forward" size={18} color={THEME.SUB_TEXT} />
    </PressableScale>
  ) : (
    <View style={styles.card}>
      <Words {...item} />
    </View>
  );

/** The sender of a notice, and its whole text. */
function Words({ title, body, notifyBy, created_at }: Notice) {
  // The date is written for the current language; fromNow is told only whether that is `kh`.
  const { language } = useHookLanguage();
  // A notice without a sender, or a sender without a photo, gets the general profile picture.
  const photo = notifyBy?.photoURL;
  return (
    <>
      <View>
        <TransformImageView source={photo ? { uri: photo } : IMAGES.PROFILE} size="400" contentFit="cover" style={styles.photo} />
        <View style={styles.badge}>
          <Glyph name="id-card" size={14} color={THEME.WHITE} />
        </View>
      </View>
      <View style={styles.words}>
        <Text weight="bold" style={styles.title}>
          {title?.trim()}
        </Text>
        <Text style={styles.text}>{body?.trim()}</Text>
        <Text style={styles.date}>{fromNow(created_at, language === 'kh')}</Text>
      </View>
    </>
  );
}

/**
 * The radii are half the sizes, 26 of 52 and 12 of 24, which makes the photo and the badge
 * circles. The badge sticks out 4 beyond the photo's corner. `flex: 1` on the words makes long
 * text wrap instead of pushing the chevron out of the card.
 */
const styles = StyleSheet.create({
  card: { ...STYLES.card, ...STYLES.rows, gap: 12, marginTop: 12, padding: 12 },
  photo: { width: 52, height: 52, borderRadius: 26, backgroundColor: THEME.LIGHT_BLUE },
  badge: { ...STYLES.center, position: 'absolute', right: -4, bottom: -4, width: 24, height: 24, borderRadius: 12, backgroundColor: THEME.LINK },
  words: { flex: 1, gap: 2 },
  title: { fontSize: THEME.FONT_H6 },
  text: { fontSize: THEME.FONT_H7, color: THEME.DARK_TEXT },
  date: { marginTop: 2, fontSize: THEME.FONT_S, color: THEME.SUB_TEXT },
});
