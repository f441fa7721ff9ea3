import type { ComponentProps } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { STYLES } from '../theme/styles';
import { PopupModal } from './PopupModal';

interface PopupCardProps extends Omit<ComponentProps<typeof PopupModal>, 'style' | 'containerStyle'> {
  maxWidth?: number;
  /** The style for the content of the card. */
  style?: StyleProp<ViewStyle>;
}

/** A card in the middle of the screen, for a message or a question. With large texts the card scrolls, so that its buttons can be reached. */
export const PopupCard = ({ maxWidth = 420, style, children, ...popup }: PopupCardProps) => (
  <PopupModal {...popup} containerStyle={STYLES.center} style={[styles.card, { maxWidth }]}>
    <ScrollView style={styles.scroll} contentContainerStyle={style}>
      {children}
    </ScrollView>
  </PopupModal>
);

const styles = StyleSheet.create({ card: { width: '90%' }, scroll: { flexGrow: 0 } });
