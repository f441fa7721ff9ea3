/*
 * Shows an attached picture with a button to remove it, or a dashed box that asks for one. It
 * keeps no state: `img` alone decides which of the two is drawn, so the parent has to change it
 * after `onPress` or `onRemove`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/Glyph';
import { IconButton } from '@/shared/ui/IconButton';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import { TransformImageView } from '@/shared/ui/TransformImageView';

interface FilesInputProps {
  /** The address of the attached picture. */
  img?: string | null;
  /** Says what to attach. */
  subTitle: string;
  /**
   * Only colours the empty box. Once there is a picture, it has no effect.
   */
  error?: boolean;
  onPress: () => void;
  onRemove: () => void;
}

/** A picture that belongs to a form, or the place to attach it. */
export function FilesInput({ img, subTitle, error, onPress, onRemove }: FilesInputProps) {
  // An empty address counts as no picture, just like null or a missing one.
  if (img) {
    return (
      <View style={styles.box}>
        <TransformImageView source={{ uri: img }} size="400" contentFit="cover" style={StyleSheet.absoluteFill} />
        <IconButton icon="trash" label={strings('Delete')} color={THEME.RED} onPress={onRemove} style={styles.remove} />
      </View>
    );
  }
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={[styles.box, styles.empty, error && styles.wrong]}>
      <Glyph name="attach" size={24} color={error ? THEME.RED : THEME.LINK} />
      <Text style={[styles.text, error && { color: THEME.RED }]}>{subTitle}</Text>
    </Pressable>
  );
}

/**
 * Both states share `box`, so the form keeps its height when a picture comes or goes. The hidden
 * overflow cuts the picture, which fills the box, to the rounded corners.
 */
const styles = StyleSheet.create({
  box: { height: 140, margin: 16, borderRadius: THEME.CARD_RADIUS, overflow: 'hidden' },
  empty: { ...STYLES.center, gap: 8, padding: 16, borderWidth: 1, borderStyle: 'dashed', borderColor: THEME.LINK, backgroundColor: THEME.RGBA_BLUE },
  wrong: { borderColor: THEME.RED, backgroundColor: THEME.WHITE },
  text: { textAlign: 'center', color: THEME.DARK_TEXT },
  remove: { position: 'absolute', top: 8, right: 8, borderRadius: 22, backgroundColor: THEME.WHITE },
});
