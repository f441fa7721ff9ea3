/*
 * Draws one pressable row: a sign, a title with an optional second line, and on the right a state
 * and a chevron. The row holds no state of its own; what it shows follows from `menu` and the
 * properties beside it.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { AccountMenuRow } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '../pictures/Glyph';
import { Spinner } from '../screen/Spinner';
import { STYLES } from '../theme/styles';
import { Text } from '../texts/Text';
import { THEME } from '../theme/theme';

interface MenuCardProps {
  /**
   * The key may be left out: it is only compared with 'LANGUAGES', the one row that shows the
   * outer `status`. `menu.status` is shown in any row that has it.
   */
  menu: Omit<AccountMenuRow, 'key'> & {
    key?: AccountMenuRow['key'];
    /** A second line, in small letters. */
    text?: string;
    /** The current state of what the row is about, shown on the right. */
    status?: string;
  };
  /** Shown on the right, for instance the current language. */
  status?: string;
  /** The action of this row is running. */
  loading?: boolean;
  onPress?: () => void;
}

/** A row of the account menu. */
export function MenuCard({ menu, status, loading, onPress }: MenuCardProps) {
  // With a colour the sign is white and smaller on a filled square; without one it is larger and
  // in the text colour. `menu.title` is looked up in the catalogue, while `menu.text` is drawn as
  // it comes. While loading, the row can't be pressed and a spinner stands in for the chevron.
  return (
    <Pressable
      accessibilityRole="button"
      disabled={loading}
      aria-busy={!!loading}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={[styles.sign, !!menu.color && { backgroundColor: menu.color }]}>
        <Glyph name={menu.icon} set={menu.glyphSet} size={menu.color ? THEME.FONT_H4 : THEME.FONT_H2} color={menu.color ? THEME.WHITE : THEME.TEXT} />
      </View>
      <View style={[styles.details, !menu.isLast && styles.separated]}>
        <View style={STYLES.flx1}>
          <Text style={styles.title}>{strings(menu.title)}</Text>
          {!!menu.text && <Text style={styles.text}>{menu.text}</Text>}
        </View>
        {!!menu.status && <Text style={styles.status}>{menu.status}</Text>}
        {menu.key === 'LANGUAGES' && !!status && <Text style={styles.status}>{status}</Text>}
        {loading ? <Spinner color={THEME.LINK} /> : <Glyph name="chevron-forward" color={THEME.SUB_TITLE} />}
      </View>
    </Pressable>
  );
}

/**
 * The separator belongs to `details` and not to `row`, so it starts after the sign: 12 of padding,
 * 32 of sign and 12 of gap put it 56 from the left. `sign` keeps its 32 with or without a colour,
 * so the titles line up.
 */
const styles = StyleSheet.create({
  row: { ...STYLES.rows, gap: 12, paddingLeft: 12 },
  pressed: { backgroundColor: THEME.TOUCH_LAYER },
  sign: { ...STYLES.center, width: 32, height: 32, borderRadius: THEME.RADIUS },
  details: { ...STYLES.rows, flex: 1, gap: 8, minHeight: 52, paddingVertical: 8, paddingRight: 12 },
  separated: { borderBottomWidth: 1, borderBottomColor: THEME.BORDER_COLOR },
  title: { fontSize: THEME.FONT_H5 },
  text: { fontSize: THEME.FONT_S, color: THEME.SUB_TEXT },
  status: { fontSize: THEME.FONT_H6, color: THEME.SUB_TEXT },
});
