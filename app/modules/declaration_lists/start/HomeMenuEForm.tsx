/*
 * Draws one pressable tile with a picture above a text of at most two lines. The tablet flag
 * chooses the width, proportions, picture size and font size together. The picture has an empty
 * alt because the text already names the tile.
 */
import { StyleSheet, View } from 'react-native';
import { type ImageKey, IMAGES } from '@/shared/ui/pictures/images';
import { useOrientation } from '@/shared/ui/screen/OrientationProvider';
import { Picture } from '@/shared/ui/pictures/Picture';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

interface HomeMenuEFormProps {
  icon: ImageKey;
  text: string;
  onPress: () => void;
}

/** A tile of a menu: two tiles stand in a row, on a tablet four. */
export function HomeMenuEForm({ icon, text, onPress }: HomeMenuEFormProps) {
  // The outer view holds the percentage and the tile inside it the margin, so two halves still fit
  // in one row. On a phone, a column of 192 leaves a tile of 180 by 144.
  const { isTablet } = useOrientation();
  return (
    <View style={{ width: isTablet ? '25%' : '50%' }}>
      <PressableScale onPress={onPress} style={[styles.tile, { aspectRatio: isTablet ? 10 / 11 : 10 / 8 }]}>
        <Picture alt="" source={IMAGES[icon]} style={isTablet ? styles.largePicture : styles.picture} />
        <Text weight="semi" numberOfLines={2} style={{ fontSize: isTablet ? THEME.FONT_H4 : THEME.FONT_H6 }}>
          {text}
        </Text>
      </PressableScale>
    </View>
  );
}

/**
 * The free height goes between picture and text, which keeps them at the top and bottom edges.
 */
const styles = StyleSheet.create({
  tile: { ...STYLES.shadow_facebook, justifyContent: 'space-between', margin: 6, padding: 12, borderRadius: THEME.CARD_RADIUS, backgroundColor: THEME.WHITE },
  picture: { width: 40, height: 40 },
  largePicture: { width: 70, height: 70 },
});
