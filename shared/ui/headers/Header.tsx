import { StatusBar } from 'expo-status-bar';
import type { PropsWithChildren } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import type { GlyphName } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import type { FontWeight } from '../fonts/fonts';
import { IconButton } from '../buttons/IconButton';
import { SafeArea } from '../screen/SafeArea';
import { STYLES } from '../theme/styles';
import { Text } from '../texts/Text';
import { THEME } from '../theme/theme';
import { usePageTitle } from './usePageTitle';

export interface HeaderProps {
  title?: string;
  /** Shows the back button. */
  goBack?: () => void;
  /** The page is shown as a sheet. */
  isNotSafe?: boolean;
}

/** Beyond so many characters a title is set smaller, as the names of some fields need it. */
const LONG_TITLE = 40;

interface OwnProps extends Omit<HeaderProps, 'title'> {
  /** Null leaves its place to the children. */
  title?: string | null;
  subTitle?: string;
  /** What the browser's tab and screen readers call the page, where the title doesn't say it. */
  pageName?: string;
  /** The title stands in the middle of the screen, whatever is at its sides. */
  isCentred?: boolean;
  backIcon?: GlyphName;
  backIconColor?: string;
  /** A coloured header has a white title, and no line below. */
  backgroundColor?: string;
  /** The page is a card that iOS draws below its status bar. */
  isModal?: boolean;
  weight: FontWeight;
}

/** What all page headers share: back button, title, and at the right what the page puts there. */
export function Header({
  title = '',
  subTitle,
  pageName,
  isCentred,
  goBack,
  isNotSafe,
  isModal = isNotSafe,
  backIcon = 'chevron-back',
  backIconColor,
  backgroundColor,
  weight,
  children,
}: PropsWithChildren<OwnProps>) {
  const colour = backgroundColor && THEME.WHITE;
  usePageTitle(pageName || title);
  return (
    <View style={[styles.header, isNotSafe && styles.sheet, backgroundColor && { backgroundColor, borderBottomWidth: 0 }]}>
      <StatusBar style="dark" />
      <SafeArea edges={isModal && Platform.OS === 'ios' ? [] : 'safeTop'}>
        <View style={styles.row}>
          {goBack && <IconButton icon={backIcon} label={strings('GoBack')} size={THEME.FONT_H2} color={backIconColor ?? colour} onPress={goBack} />}
          {title !== null && (
            <View style={[styles.words, !goBack && styles.alone, isCentred && styles.centred]}>
              {title !== '' && (
                <Text
                  weight={weight}
                  numberOfLines={isCentred || subTitle ? 1 : 2}
                  accessibilityRole="header"
                  style={[styles.title, title.length > LONG_TITLE && styles.long, colour && { color: colour }]}
                >
                  {title}
                </Text>
              )}
              {!!subTitle && (
                <Text numberOfLines={1} style={[styles.subTitle, colour && { color: colour }]}>
                  {subTitle}
                </Text>
              )}
            </View>
          )}
          {isCentred && <View style={STYLES.flx1} />}
          {children}
        </View>
      </SafeArea>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: THEME.WHITE, borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  sheet: { borderBottomWidth: 0, paddingVertical: THEME.BODY_HORIZONTAL },
  row: { ...STYLES.rows, minHeight: 52, paddingHorizontal: 4 },
  // Two lines keep clear of the edges.
  words: { flex: 1, paddingVertical: 4 },
  title: { fontSize: THEME.FONT_H4 },
  subTitle: { fontSize: THEME.FONT_P, color: THEME.SUB_TEXT },
  centred: { ...StyleSheet.absoluteFill, ...STYLES.center, marginHorizontal: '12.5%', pointerEvents: 'none' },
  long: { fontSize: THEME.FONT_H6 },
  alone: { marginLeft: 12 },
});
