import { StatusBar } from 'expo-status-bar';
import { type ReactNode, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { moving, MovingView } from '@/shared/ui/motion/moving';
import { outOfReach } from '@/shared/ui/overlay/outOfReach';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { SearchRow } from '@/shared/ui/headers/SearchRow';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';
import { usePageTitle } from '@/shared/ui/headers/usePageTitle';

const DURATION = 250;

interface SelectProfileHeaderProps {
  title: string;
  onClose: () => void;
  searchText: string;
  onChangeText: (text: string) => void;
  /** Whether the list is a sheet, which has a button to close it instead of a back button. */
  isModal?: boolean;
  /** Shown on the right of the title. */
  children?: ReactNode;
}

/** The title of a list of profiles with a search field, which covers the title while it is used. */
export function SelectProfileHeader({ title, onClose, searchText, onChangeText, isModal, children }: SelectProfileHeaderProps) {
  const paddingHorizontal = usePagePadding();
  usePageTitle(title);
  const [isFocused, setFocused] = useState(false);
  // While there is a search text, the search field stays, so that the text can be deleted.
  const searching = isFocused || searchText !== '';
  return (
    <SafeArea edges={isModal && Platform.OS === 'ios' ? [] : 'safeTop'} style={styles.header}>
      <StatusBar style="dark" />
      <MovingView {...outOfReach(searching)} style={[styles.titleRow, { height: searching ? 8 : 52, opacity: searching ? 0 : 1 }]}>
        <IconButton icon={isModal ? 'close' : 'chevron-back'} label={strings('GoBack')} size={THEME.FONT_H2} onPress={onClose} />
        <Text weight="bold" numberOfLines={1} accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <View style={styles.action}>{children}</View>
      </MovingView>
      <View style={{ paddingHorizontal }}>
        <SearchRow
          searching={searching}
          duration={DURATION}
          value={searchText}
          onChangeText={onChangeText}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          onCancel={() => onChangeText('')}
        />
      </View>
    </SafeArea>
  );
}

const styles = StyleSheet.create({
  header: { paddingBottom: 8, backgroundColor: THEME.WHITE, borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  titleRow: { ...STYLES.rows, ...moving(DURATION, 'height', 'opacity'), paddingHorizontal: 4, overflow: 'hidden' },
  title: { flex: 1, fontSize: THEME.FONT_H5 + 1, textAlign: 'center' },
  // As wide as the button on the left, so that the title stands in the middle.
  action: { minWidth: 44 },
});
