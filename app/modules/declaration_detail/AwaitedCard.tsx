/*
 * Draws grey shapes in the layout of the real card while there is no record to show. It shares
 * `cardLook`, `CARD_WIDTH`, `CODE_SIZE` and the cover picture with the real card, so a change to
 * those reaches both. The other sizes are written out here and have to be kept in step by hand.
 */
import { StyleSheet, View } from 'react-native';
import { CardCover } from '@/shared/ui/pictures/CardCover';
import { IMAGES } from '@/shared/ui/pictures/images';
import { Awaited } from '@/shared/ui/lists/Skeleton';
import { STYLES } from '@/shared/ui/theme/styles';
import { THEME } from '@/shared/ui/theme/theme';
import { CARD_WIDTH, CODE_SIZE, cardLook } from './cardLook';

/** The empty card while the declaration is being read. The real card later takes the same place. */
export const AwaitedCard = () => (
  <Awaited style={styles.place}>
    <View style={styles.status} />
    <View style={cardLook}>
      <CardCover source={IMAGES.QR_COVER} width={CARD_WIDTH} />
      <View style={styles.portrait} />
      <View style={styles.name} />
      <View style={styles.code} />
    </View>
  </Awaited>
);

const shape = { backgroundColor: THEME.IMAGE_BACKGROUND };

/**
 * The portrait repeats the 75 by 75 circle of the real card. Its top margin is 34 instead of 4,
 * which leaves 30 for the heading that isn't drawn here. The wide margins around the code likewise
 * leave room for lines of text that are missing.
 */
const styles = StyleSheet.create({
  place: { ...STYLES.flx1, alignItems: 'center', gap: 16, paddingVertical: 16 },
  status: { ...shape, width: 96, height: 28, borderRadius: THEME.RADIUS_BUTTON },
  portrait: { ...shape, width: 75, height: 75, marginTop: 34, borderRadius: 38 },
  name: { ...shape, width: 180, height: 20, borderRadius: 10 },
  code: { ...shape, width: CODE_SIZE, height: CODE_SIZE, marginVertical: 50, borderRadius: THEME.RADIUS },
});
