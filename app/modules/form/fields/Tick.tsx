import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

interface TickProps {
  label: ReactNode;
  isTicked: boolean;
  onPress: () => void;
  /** Whether the box is one of several answers, of which only one can be chosen. */
  isAnswer?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A box with its text. A press anywhere on it ticks the box. */
export const Tick = ({ label, isTicked, onPress, isAnswer, disabled, style }: TickProps) => (
  <PressableScale
    accessibilityRole={isAnswer ? 'radio' : 'checkbox'}
    aria-checked={isTicked}
    disabled={disabled}
    onPress={onPress}
    style={[styles.tick, style]}
  >
    <Glyph name={isTicked ? 'checkbox' : 'square-outline'} size={24} color={isTicked && !disabled ? THEME.PRIMARY : THEME.SUB_TEXT} />
    <Text style={styles.label}>{label}</Text>
  </PressableScale>
);

const styles = StyleSheet.create({
  tick: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, paddingVertical: 8 },
  label: { flexShrink: 1, fontSize: THEME.FONT_H6 },
});
