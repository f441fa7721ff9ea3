/*
 * Shows a plus sign that opens a popup with one row for each entry of REPORT_TO. A press on a row
 * goes through the popup's handle: the menu is told to close and is given the choice as a
 * callback, which hands the row to the caller. What a row begins is decided by the caller.
 */
import { type RefObject, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { type AddMenuRow, REPORT_TO } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { PopupMenu, type PopupMenuHandle } from '@/shared/ui/popups/PopupMenu';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/** The plus button of a header, with a menu of everything that it can begin. */
export function AddMenu({ onSelectedMenu }: { onSelectedMenu: (row: AddMenuRow) => void }) {
  // Shared by both sides: PopupMenu attaches its handle here, and the rows use it to close the
  // menu they stand in.
  const menu = useRef<PopupMenuHandle>(null);
  return (
    <PopupMenu
      ref={menu}
      label={strings('Add')}
      renderMenu={() => <RenderPopUpComponent menuRef={menu} data={Object.values(REPORT_TO)} onPress={onSelectedMenu} />}
    >
      <Glyph name="add" size={THEME.FONT_H2} color={THEME.LINK} />
    </PopupMenu>
  );
}

interface RenderPopUpProps {
  /** The menu that shows the rows. It closes after a choice. */
  menuRef: RefObject<PopupMenuHandle | null>;
  data?: readonly AddMenuRow[];
  onPress: (row: AddMenuRow) => void;
}

/**
 * onPress is reached only through the callback of close, not directly by the press. If no handle
 * is attached, the press does nothing.
 */
const RenderPopUpComponent = ({ menuRef, data = [], onPress }: RenderPopUpProps) => (
  <View role="menu" aria-label={strings('Add')} style={styles.card}>
    {data.map((row) => (
      <PressableScale key={row.key} accessibilityRole="menuitem" onPress={() => menuRef.current?.close(() => onPress(row))} style={styles.row}>
        <Glyph name={row.icon} color={THEME.LINK} />
        <Text weight="semi" style={styles.text}>
          {strings(row.nameTrans)}
        </Text>
      </PressableScale>
    ))}
  </View>
);

/**
 * Of the card's 270, the row's padding takes 32 and the gap 12, which leaves 226 for the glyph and
 * the text. A row grows beyond 48 when its text wraps.
 */
const styles = StyleSheet.create({
  card: { ...STYLES.shadow, width: 270, paddingVertical: 4, borderRadius: THEME.CARD_RADIUS, backgroundColor: THEME.WHITE },
  row: { ...STYLES.rows, gap: 12, minHeight: 48, paddingVertical: 8, paddingHorizontal: 16 },
  text: { flex: 1, fontSize: THEME.FONT_H6 },
});
