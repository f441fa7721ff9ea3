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
  /** Adds the back button. */
  goBack?: () => void;
  /** The page is a sheet, so the header needs no room for the status bar. */
  isNotSafe?: boolean;
}

/** A title with more characters gets smaller letters. The names of some fields are this long. */
const LONG_TITLE = 40;

interface OwnProps extends Omit<HeaderProps, 'title'> {
  /** With null, the children are drawn in place of the title. */
  title?: string | null;
  subTitle?: string;
  /** The page's name for the browser's tab and for screen readers, if it isn't the title. */
  pageName?: string;
  /** Puts the title in the middle of the screen, whatever is to its left and right. */
  isCentred?: boolean;
  backIcon?: GlyphName;
  backIconColor?: string;
  /** With a background colour, the title is white and there is no line below the header. */
  backgroundColor?: string;
  /** The page is a card, which iOS draws below the status bar. */
  isModal?: boolean;
  weight: FontWeight;
}

/** The common part of all page headers: the back button, the title, and on the right whatever the page adds. */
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
          <View style={isCentred && styles.side}>
            {goBack && <IconButton icon={backIcon} label={strings('GoBack')} size={THEME.FONT_H2} color={backIconColor ?? colour} onPress={goBack} />}
          </View>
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
          {isCentred ? <View style={[styles.side, styles.right]}>{children}</View> : children}
        </View>
      </SafeArea>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: THEME.WHITE, borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  sheet: { borderBottomWidth: 0, paddingVertical: THEME.BODY_HORIZONTAL },
  row: { ...STYLES.rows, minHeight: 52, paddingHorizontal: 4 },
  // Leaves some room above and below a title with two lines.
  words: { flex: 1, paddingVertical: 4 },
  title: { fontSize: THEME.FONT_H4 },
  subTitle: { fontSize: THEME.FONT_P, color: THEME.SUB_TEXT },
  // Both sides are equally wide, whatever they contain.
  centred: { flex: 0, flexBasis: 'auto', flexShrink: 1, maxWidth: '75%', alignItems: 'center' },
  side: { ...STYLES.rows, flex: 1 },
  right: { justifyContent: 'flex-end' },
  long: { fontSize: THEME.FONT_H6 },
  alone: { marginLeft: 12 },
});
