/*
 * Draws the given rows as a menu card and passes the pressed row to `onMenu`. It holds no state
 * and doesn't close anything itself, so whoever shows it must close the menu around it. The
 * current look decides the width of the card and the set of signs.
 */
import { StyleSheet, View } from 'react-native';
import type { CardMenuRow } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '../pictures/Glyph';
import { getLook } from '../theme/looks';
import { PressableScale } from '../buttons/PressableScale';
import { STYLES } from '../theme/styles';
import { Text } from '../texts/Text';
import { THEME } from '../theme/theme';

interface SubmissionMenuProps {
  /** The result of `arrivalMenu`, `visaMenu` or `profileMenu`. */
  rows: readonly CardMenuRow[];
  /**
   * Gets the whole row, so the caller can tell the actions apart by its `key`. Without this
   * function a press does nothing.
   */
  onMenu?: (row: CardMenuRow) => void;
}

/** The list of actions for a card. Its "more" button opens them in a `PopupMenu`. */
export function SubmissionMenu({ rows, onMenu }: SubmissionMenuProps) {
  const { width, signs } = getLook().menu;
  return (
    <View role="menu" aria-label={strings('Moreoptions')} style={[styles.card, { width }]}>
      {rows.map((row, index) => (
        <PressableScale key={row.key} accessibilityRole="menuitem" onPress={() => onMenu?.(row)} style={[styles.row, index > 0 && styles.separated]}>
          <Text weight="semi" style={[styles.text, { color: THEME[row.color] }]}>
            {strings(row.text)}
          </Text>
          <Glyph name={row.icon} set={signs} color={THEME[row.color]} />
        </PressableScale>
      ))}
    </View>
  );
}

/**
 * The line belongs to the top of a row and is left out for the first one, so three rows have two
 * lines between them.
 */
const styles = StyleSheet.create({
  card: { ...STYLES.shadow, backgroundColor: THEME.WHITE, borderRadius: THEME.CARD_RADIUS },
  row: { ...STYLES.rows, gap: 8, minHeight: 48, padding: 12 },
  separated: { borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
  text: { flex: 1, fontSize: THEME.FONT_H6 },
});
