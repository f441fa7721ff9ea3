/*
 * Lists the app's languages as radio rows, and changes the language when one is pressed. The
 * current language comes from the language provider and decides which row is marked. A press
 * starts the change and closes the pop-up through the same ref with which the parent opens it.
 */
import type { RefObject } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { type LanguageCode, strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { LANGUAGES } from '@/shared/i18n/languages';
import { Glyph } from '../pictures/Glyph';
import { IMAGES } from '../pictures/images';
import { useChangeLanguage } from '../fonts/languageFonts';
import { Picture } from '../pictures/Picture';
import { PopupModal, type PopupModalHandle } from './PopupModal';
import { PressableScale } from '../buttons/PressableScale';
import { SheetHeader } from '../headers/SheetHeader';
import { STYLES } from '../theme/styles';
import { Text } from '../texts/Text';
import { THEME } from '../theme/theme';
import { useSheetPlace } from './useSheetPlace';

/** The pop-up for choosing the app's language. */
export function LanguageSheet({ ref }: { ref: RefObject<PopupModalHandle | null> }) {
  const { language } = useHookLanguage();
  const changeLanguage = useChangeLanguage();
  // The sheet reads the parent's ref itself, so the prop must be a ref object; a callback ref has
  // no `current` to read.
  const close = () => ref.current?.close();
  const choose = (code: LanguageCode) => {
    // The change isn't awaited, so the pop-up begins to close at once, however long the change
    // takes.
    void changeLanguage(code);
    close();
  };

  // `useSheetPlace` is a hook although it is called inside the JSX, so no early return may be put
  // before this one.
  return (
    <PopupModal ref={ref} label={strings('chooseLanguage')} containerStyle={useSheetPlace()}>
      <SheetHeader title={strings('chooseLanguage')} onClose={close} />
      <ScrollView accessibilityRole="radiogroup" style={styles.list}>
        {LANGUAGES.map(({ code, name, flag }) => {
          const isCurrent = code === language;
          return (
            <PressableScale
              key={code}
              accessibilityRole="radio"
              aria-checked={isCurrent}
              onPress={() => choose(code)}
              style={[styles.row, isCurrent && styles.current]}
            >
              <Picture alt="" source={IMAGES[flag]} style={styles.flag} />
              <Text weight="bold" style={styles.name}>
                {name}
              </Text>
              {isCurrent && <Glyph name="checkmark" color={THEME.BLUE_LABEL} />}
            </PressableScale>
          );
        })}
      </ScrollView>
    </PopupModal>
  );
}

/**
 * Each row has borders of the same width, transparent unless it is the current one. So the mark
 * changes only colours, and the rows don't move when another language is chosen.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, marginBottom: 16 },
  row: { ...STYLES.rows, gap: 16, paddingVertical: 8, paddingHorizontal: 16, borderTopWidth: 1, borderBottomWidth: 1, borderColor: 'transparent' },
  current: { backgroundColor: THEME.LIGHT_BLUE, borderColor: THEME.BUBBLE_BLUE },
  flag: { width: 45, height: 45, borderRadius: 23 },
  name: { flex: 1, fontSize: THEME.FONT_H6 },
});
