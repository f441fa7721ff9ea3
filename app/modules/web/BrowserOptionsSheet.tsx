/*
 * Draws a bottom sheet with three actions for the page that its owner is showing. The owner holds
 * the ref and opens the sheet through it, and this component uses the same ref to close it again.
 * The actions themselves belong to the owner, apart from opening the link in the system's browser,
 * which goes through `onLink`.
 */
import type { RefObject } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { onLink } from '@/services/links';
import type { GlyphName } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { PopupModal, type PopupModalHandle } from '@/shared/ui/popups/PopupModal';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

interface BrowserOptionsSheetProps {
  ref: RefObject<PopupModalHandle | null>;
  /** The address that the system's browser opens. */
  link: string;
  onRefresh: () => void;
  onShare: () => void;
  /** Called when the person has closed the sheet without a choice. */
  onClose?: () => void;
}

/** A sheet with further actions for a web page. */
export function BrowserOptionsSheet({ ref, link, onRefresh, onShare, onClose }: BrowserOptionsSheetProps) {
  // Runs for a press on the backdrop. `onClose` is called here and nowhere else, so an owner can
  // tell leaving the sheet from choosing an action.
  const dismiss = () => {
    ref.current?.close();
    onClose?.();
  };
  // Returns a press handler instead of acting at once, so it can be called while rendering. The
  // sheet is told to close before the action starts, so that a reload or another app doesn't begin
  // with the sheet still open.
  const closeAnd = (action: () => void) => () => {
    ref.current?.close();
    action();
  };

  return (
    <PopupModal ref={ref} label={strings('Moreoptions')} containerStyle={STYLES.bottomModal} onBackdropPress={dismiss}>
      <View style={styles.handle} />
      <Text weight="bold" accessibilityRole="header" style={styles.title}>
        {strings('Moreoptions')}
      </Text>
      <ScrollView style={styles.rows}>
        <OptionRow icon="open-outline" label={strings('Openinexternalbrowser')} onPress={closeAnd(() => void onLink(link))} />
        <OptionRow icon="refresh" label={strings('Refresh')} onPress={closeAnd(onRefresh)} />
        <OptionRow icon="share-outline" label={strings('Share')} onPress={onShare} />
      </ScrollView>
    </PopupModal>
  );
}

/**
 * One row of the sheet: the whole width can be pressed, not just the icon or the text.
 */
function OptionRow({ icon, label, onPress }: { icon: GlyphName; label: string; onPress: () => void }) {
  return (
    <PressableScale onPress={onPress} style={styles.row}>
      <View style={styles.disc}>
        <Glyph name={icon} />
      </View>
      <Text style={styles.label}>{label}</Text>
    </PressableScale>
  );
}

/**
 * `flexGrow: 0` keeps the scrolling list as tall as its rows instead of stretching it. The disc's
 * radius of 20 is half its side of 40, which makes it a circle.
 */
const styles = StyleSheet.create({
  handle: { alignSelf: 'center', width: 38, height: 4, marginTop: 8, borderRadius: 2, backgroundColor: '#D1D3D9' },
  title: { padding: 12, fontSize: THEME.FONT_H5, textAlign: 'center', borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  rows: { flexGrow: 0, paddingVertical: 8 },
  row: { ...STYLES.rows, gap: 12, minHeight: 56, paddingHorizontal: 16 },
  disc: { ...STYLES.center, width: 40, height: 40, borderRadius: 20, backgroundColor: THEME.BACKGROUND_BUTTON },
  label: { flex: 1, fontSize: THEME.FONT_H6 },
});
