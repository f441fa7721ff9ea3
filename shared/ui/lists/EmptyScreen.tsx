import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Lottie } from '../pictures/Lottie';
import type { LottieProps } from '../pictures/Lottie.types';
import { LOTTIES } from '../pictures/lotties';
import { Picture } from '../pictures/Picture';
import { Text } from '../texts/Text';
import { THEME } from '../theme/theme';

interface EmptyScreenProps {
  noBackground?: boolean;
  /** Makes the texts smaller. */
  isSmall?: boolean;
  lottie?: LottieProps['source'];
  /** A picture from `IMAGES`, in place of the animation. */
  picture?: number;
  title?: string;
  description?: string;
  /** With false, the content is at the top of the screen instead of its middle. */
  absoluteCenter?: boolean;
  styles?: StyleProp<ViewStyle>;
  /** Buttons with which the person can change something. */
  children?: ReactNode;
}

/** Tells the person that there is nothing to show, and what they can do. */
export function EmptyScreen({
  noBackground,
  isSmall,
  lottie = LOTTIES.INCOMING_DOC,
  picture,
  title = strings('NoData'),
  description,
  absoluteCenter = true,
  styles: own,
  children,
}: EmptyScreenProps) {
  return (
    <View style={[styles.screen, absoluteCenter && styles.centred, !noBackground && styles.white, own]}>
      {picture ? <Picture alt="" source={picture} style={styles.picture} contentFit="contain" /> : <Lottie source={lottie} style={styles.animation} />}
      <Text weight="bold" subheading style={[styles.title, isSmall && styles.smallTitle]}>
        {title}
      </Text>
      {!!description && <Text style={[styles.description, isSmall && styles.smallDescription]}>{description}</Text>}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', padding: 24, gap: 8, pointerEvents: 'box-none' },
  centred: { justifyContent: 'center' },
  white: { backgroundColor: THEME.WHITE },
  animation: { width: 160 },
  picture: { width: 160, height: 130 },
  title: { fontSize: THEME.FONT_H5, textAlign: 'center' },
  smallTitle: { fontSize: 16 },
  description: { maxWidth: 420, fontSize: THEME.FONT_H6, textAlign: 'center', color: THEME.DARK_TEXT },
  smallDescription: { fontSize: 14 },
});
