import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

interface CardProps {
  /** The subject of the card's fields. */
  title?: string;
  style?: StyleProp<ViewStyle>;
  /** Whether this is the last card of the page. */
  lastItem?: boolean;
}

/** A white card around the fields of one subject. */
export const ShadowViewer = ({ title, style, lastItem, children }: PropsWithChildren<CardProps>) => (
  <View style={[STYLES.card, styles.card, lastItem && styles.last, style]}>
    {!!title && (
      <Text weight="bold" subheading style={styles.title}>
        {title}
      </Text>
    )}
    <View style={styles.rows}>{children}</View>
  </View>
);

/** The same card without a shadow, for pages that can only be read. */
export const Viewer = ({ style, ...card }: PropsWithChildren<CardProps>) => <ShadowViewer {...card} style={[styles.flat, style]} />;

const styles = StyleSheet.create({
  card: { marginTop: 16 },
  last: { marginBottom: 16 },
  // Moves the line under the last row outside the card, where it doesn't show.
  rows: { marginBottom: -1 },
  flat: { boxShadow: [] },
  title: { fontSize: THEME.FONT_H5, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 8 },
});
