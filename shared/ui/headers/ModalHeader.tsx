import { Platform, StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { PressableScale } from '../buttons/PressableScale';
import { SafeArea } from '../screen/SafeArea';
import { Text } from '../texts/Text';
import { THEME } from '../theme/theme';
import { usePageTitle } from './usePageTitle';

interface ModalHeaderProps {
  title?: string;
  goBack: () => void;
  /** The text of the button that closes the page, if it isn't "Cancel". */
  right_text?: string;
  bg_color?: string;
}

/** The header of a page that covers the other pages until somebody closes it. */
export function ModalHeader({ title, goBack, right_text = strings('cancel'), bg_color = THEME.BACKGROUND_WALL }: ModalHeaderProps) {
  usePageTitle(title);
  return (
    <SafeArea edges={Platform.OS === 'android' ? 'safeTop' : []} style={[styles.bar, { backgroundColor: bg_color }]}>
      <View style={styles.row}>
        <Text weight="bold" numberOfLines={1} accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <PressableScale onPress={goBack} style={styles.close}>
          <Text style={styles.closeText}>{right_text}</Text>
        </PressableScale>
      </View>
    </SafeArea>
  );
}

const styles = StyleSheet.create({
  bar: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: THEME.BORDER_COLOR },
  row: { minHeight: 52, justifyContent: 'center' },
  // Keeps the title in the middle of the whole header without touching the button.
  title: { marginHorizontal: 96, fontSize: THEME.FONT_H5, textAlign: 'center' },
  close: { position: 'absolute', right: 4, minHeight: 44, justifyContent: 'center', paddingHorizontal: 12 },
  closeText: { fontSize: THEME.FONT_H6, color: THEME.LINK },
});
