/*
 * Draws one row of a list of links: an optional picture, a title over a single line of
 * description, and a chevron. The row does not open anything itself but calls onPress.
 */
import { StyleSheet, View } from 'react-native';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { Picture } from '@/shared/ui/pictures/Picture';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

interface SocialCardProps {
  title: string;
  description: string;
  /**
   * Accepts false so that a caller can write `hasPictures && IMAGE`. The `!!` below also keeps a 0
   * from being rendered as bare text, which React Native refuses outside Text.
   */
  image?: number | false;
  /**
   * For the last row of a card, which needs no line below it.
   */
  noBorder?: boolean;
  onPress: () => void;
}

/** A link to one of the operator's web pages. */
export function SocialCard({ title, description, image, noBorder, onPress }: SocialCardProps) {
  return (
    <PressableScale scale={0.99} accessibilityRole="link" onPress={onPress} style={styles.row}>
      {!!image && <Picture alt="" source={image} contentFit="contain" style={styles.picture} />}
      <View style={[styles.details, !noBorder && styles.separated]}>
        <View style={STYLES.flx1}>
          <Text style={styles.title}>{title}</Text>
          <Text numberOfLines={1} style={styles.description}>
            {description}
          </Text>
        </View>
        <Glyph name="chevron-forward" color={THEME.SUB_TITLE} />
      </View>
    </PressableScale>
  );
}

/**
 * The line belongs to `details` and not to `row`, so it begins after the picture and runs to the
 * right edge.
 */
const styles = StyleSheet.create({
  row: { ...STYLES.rows, gap: 12, paddingLeft: 12 },
  picture: { width: 32, height: 32 },
  details: { ...STYLES.rows, flex: 1, gap: 8, minHeight: 60, paddingVertical: 8, paddingRight: 12 },
  separated: { borderBottomWidth: 1, borderBottomColor: THEME.BORDER_COLOR },
  title: { fontSize: THEME.FONT_H5 },
  description: { fontSize: THEME.FONT_P, color: THEME.SUB_TEXT },
});
