/*
 * Draws one row for the pickers: a picture, a title with an optional code and second line, and
 * whatever the caller puts on the right. It keeps no state, so the caller decides about ticks and
 * presses.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GlyphName } from '@/shared/domain/menus';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { LetterAvatar } from '@/shared/ui/pictures/LetterAvatar';
import { PressableScale, type PressableScaleProps } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

interface RecordRowProps extends Pick<PressableScaleProps, 'onPress' | 'disabled' | 'accessibilityRole' | 'aria-checked'> {
  /**
   * Its first character also becomes the letter of the avatar.
   */
  title: string;
  /** A short code before the title. */
  code?: string | null;
  /** A second line. */
  detail?: string | null;
  icon?: GlyphName;
  /**
   * Wins over both `icon` and `noAvatar`.
   */
  useLetterAvatar?: boolean;
  noAvatar?: boolean;
  right?: ReactNode;
}

/** A record of a picker's list. */
export function RecordRow({ title, code, detail, icon = 'add-circle', useLetterAvatar, noAvatar, right, ...press }: RecordRowProps) {
  // `!!` matters because callers may pass an empty string, and React Native fails on a bare string
  // inside a View. The code "AB" with the title "Name" reads "AB, Name".
  return (
    <PressableScale {...press} style={[styles.row, press.disabled && styles.disabled]}>
      {useLetterAvatar ? (
        <LetterAvatar letter={title.charAt(0)} size={32} fontSize={THEME.FONT} />
      ) : (
        !noAvatar && <Glyph name={icon} size={22} color={THEME.LINK} style={styles.icon} />
      )}
      <View style={STYLES.flx1}>
        <Text style={styles.title}>
          {!!code && <Text weight="bold">{`${code}, `}</Text>}
          {title}
        </Text>
        {!!detail && <Text style={styles.detail}>{detail}</Text>}
      </View>
      {right}
    </PressableScale>
  );
}

/**
 * The icon is 22 wide with 5 on each side, which makes 32 like the avatar, so titles start at the
 * same place.
 */
const styles = StyleSheet.create({
  row: { ...STYLES.rows, gap: 12, minHeight: 56, marginHorizontal: 16, paddingVertical: 8, borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  disabled: { opacity: 0.5 },
  icon: { marginHorizontal: 5 },
  title: { fontSize: THEME.FONT_H6 },
  detail: { fontSize: THEME.FONT_P, color: THEME.SUB_TEXT },
});
