/*
 * Draws the items of a request as rows in a pop-up and reports the one that is pressed. `open` on
 * the handle stores the request in the state and opens the `ChoiceSheet`. A press on a row passes
 * its item to the callback of that same request and then closes the sheet. The request stays in
 * the state after closing, so title and rows are still drawn while the sheet disappears.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { labelOf, strings } from '@/shared/i18n/catalogue';
import { ChoiceSheet } from './ChoiceSheet';
import { Glyph } from '../pictures/Glyph';
import type { PopupModalHandle } from './PopupModal';
import { PressableScale } from '../buttons/PressableScale';
import { STYLES } from '../theme/styles';
import { Text } from '../texts/Text';
import { THEME } from '../theme/theme';

/**
 * `selected` and `destructive` are compared with the items by identity, so they must be the same
 * objects as in `items`; an equal copy gets no checkmark and no red text.
 */
interface SheetRequest<Item extends object> {
  title?: string;
  items: readonly Item[];
  /** The item's field with the label, which is a key of the message catalogue or a translated text. */
  field: keyof Item;
  /** The item that is chosen now. Without this field, the rows are actions and not choices. */
  selected?: Item | null;
  /** The item whose action deletes something. */
  destructive?: Item;
  onSelectedItem: (item: Item) => void;
}

export interface ActionSheetHandle {
  open<Item extends object>(request: SheetRequest<Item>): void;
  close(): void;
}

/** A sheet with a few choices, which slides up from the bottom of the screen. */
export function ActionSheetModal({ ref }: { ref?: Ref<ActionSheetHandle> }) {
  const [request, setRequest] = useState<SheetRequest<object>>();
  const sheet = useRef<PopupModalHandle>(null);
  const close = () => sheet.current?.close();

  // The handle has its own `open`, because the request must be stored before the pop-up shows.
  // Both functions use only refs and the state setter, so a handle from an earlier render works as
  // well.
  useImperativeHandle(ref, () => ({
    open(next) {
      // The keyboard could otherwise cover the rows at the bottom of the screen.
      Keyboard.dismiss();
      // The cast drops the item type, since one state holds requests for all kinds of items.
      // Items, field and callback still match, because a request is always replaced as a whole.
      setRequest(next as unknown as SheetRequest<object>);
      sheet.current?.open();
    },
    close,
  }));

  return (
    <ChoiceSheet ref={sheet} label={request?.title}>
      <View style={styles.header}>
        <Text weight="bold" style={styles.title}>
          {request?.title}
        </Text>
        <PressableScale onPress={close} style={styles.cancel}>
          <Text style={styles.cancelText}>{strings('Cancel')}</Text>
        </PressableScale>
      </View>
      <ScrollView style={styles.list}>
        {request?.items.map((item, index) => (
          <PressableScale
            key={index}
            {...('selected' in request && { accessibilityRole: 'radio', 'aria-checked': item === request.selected })}
            onPress={() => {
              request.onSelectedItem(item);
              close();
            }}
            style={[styles.row, index > 0 && styles.line]}
          >
            <Text style={[styles.label, item === request.destructive && styles.destructive]}>{labelOf(String(item[request.field] ?? ''))}</Text>
            {item === request.selected && <Glyph name="checkmark" color={THEME.LINK} />}
          </PressableScale>
        ))}
      </ScrollView>
    </ChoiceSheet>
  );
}

const styles = StyleSheet.create({
  header: { ...STYLES.rows, minHeight: 52, paddingLeft: 16 },
  title: { flex: 1, fontSize: THEME.FONT_H5 },
  cancel: { minHeight: 52, justifyContent: 'center', paddingHorizontal: 16 },
  cancelText: { fontSize: THEME.FONT_H6, color: THEME.LINK },
  list: { flexGrow: 0 },
  row: { ...STYLES.rows, minHeight: 52, marginHorizontal: 16 },
  line: { borderTopWidth: 1, borderTopColor: THEME.BORDER },
  label: { flex: 1, fontSize: THEME.FONT_H6 },
  destructive: { color: THEME.RED },
});
