import { type PropsWithChildren, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CardMenuRow } from '@/shared/domain/menus';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { PopupMenu, type PopupMenuHandle } from '@/shared/ui/popups/PopupMenu';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { SubmissionMenu } from '@/shared/ui/popups/SubmissionMenu';
import { THEME } from '@/shared/ui/theme/theme';

interface RecordCardProps {
  /** The person to whom the record belongs, for the name of the menu. */
  name: string;
  /** Without this function the card can't be pressed. */
  onPress?: () => void;
  /** The rows of the menu. Without rows there is no menu. */
  menu?: readonly CardMenuRow[];
  onMenu?: (row: CardMenuRow) => void;
}

/** One record of a list. A touch opens the record, and three dots open its menu. */
export const RecordCard = ({ name, onPress, menu, onMenu, children }: PropsWithChildren<RecordCardProps>) => (
  <View style={styles.place}>
    <PressableScale disabled={!onPress} accessibilityRole={onPress ? 'button' : 'none'} onPress={onPress} style={styles.card}>
      {children}
    </PressableScale>
    {!!menu?.length && (
      <View style={styles.menu}>
        <CardMenu name={name} rows={menu} onMenu={onMenu} />
      </View>
    )}
  </View>
);

function CardMenu({ name, rows, onMenu }: { name: string; rows: readonly CardMenuRow[]; onMenu?: (row: CardMenuRow) => void }) {
  const menu = useRef<PopupMenuHandle>(null);
  return (
    <PopupMenu ref={menu} of={name} renderMenu={() => <SubmissionMenu rows={rows} onMenu={(row) => menu.current?.close(() => onMenu?.(row))} />}>
      <Glyph name="ellipsis-vertical" color={THEME.DARK_TEXT} />
    </PopupMenu>
  );
}

const styles = StyleSheet.create({
  place: { marginTop: 12, marginHorizontal: 12 },
  card: { ...STYLES.card, marginHorizontal: 0 },
  // The menu's button is beside the card and not inside it, so that screen readers find two separate buttons.
  menu: { position: 'absolute', top: 0, right: 0 },
});
