import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { THEME } from '@/shared/ui/theme/theme';

/** Answers a message without a swipe. The button shows beside the bubble when the mouse is over the message or the keyboard focus is on the button. */
export function ReplyButton({ isNear, onPress }: { isNear: boolean; onPress: () => void }) {
  const [isFocused, setFocused] = useState(false);
  const isShown = isNear || isFocused;
  return (
    <IconButton
      icon="arrow-undo"
      label={strings('reply')}
      size={16}
      color={THEME.WHITE}
      onPress={onPress}
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
      style={[styles.button, { opacity: isShown ? 1 : 0, pointerEvents: isShown ? 'auto' : 'none' }]}
    />
  );
}

const styles = StyleSheet.create({ button: { borderRadius: 22, backgroundColor: THEME.BLACK_AL, transform: [{ scale: 0.75 }] } });
