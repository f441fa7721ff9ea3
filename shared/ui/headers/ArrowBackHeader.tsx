import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { GlyphName } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import { Header, type HeaderProps } from './Header';
import { IconButton } from '../buttons/IconButton';
import { PressableScale } from '../buttons/PressableScale';
import { Text } from '../texts/Text';
import { THEME } from '../theme/theme';

interface ArrowBackHeaderProps extends HeaderProps {
  backIcon?: GlyphName;
  /** Adds a button on the right, with `rightText` or otherwise `rightIcon`. */
  onRightPress?: () => void;
  rightText?: string;
  rightIcon?: GlyphName;
  /** Says for screen readers what the button with the sign does. */
  rightLabel?: string;
  renderRightButton?: () => ReactNode;
}

/** The header of all pages except the main tabs, also of pages that open as a sheet. */
export function ArrowBackHeader({
  onRightPress,
  rightText,
  rightIcon = 'add-outline',
  rightLabel = strings('Moreoptions'),
  renderRightButton,
  ...header
}: ArrowBackHeaderProps) {
  return (
    <Header {...header} weight="semi">
      {onRightPress &&
        (rightText ? (
          <PressableScale onPress={onRightPress} style={styles.right}>
            <Text style={styles.text}>{rightText}</Text>
          </PressableScale>
        ) : (
          <IconButton icon={rightIcon} label={rightLabel} color={THEME.LINK} onPress={onRightPress} />
        ))}
      {renderRightButton?.()}
    </Header>
  );
}

const styles = StyleSheet.create({
  right: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12 },
  text: { fontSize: THEME.FONT_H6, color: THEME.LINK },
});
