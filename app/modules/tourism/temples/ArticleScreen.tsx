/*
 * The safe-area inset and the tab bar height are added into one offset, which TempleList uses for
 * its top padding and its refresh indicator.
 */
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { STYLES } from '@/shared/ui/theme/styles';
import { DISCOVER_TAB_BAR_HEIGHT } from '../DiscoverTabBar';
import { TempleList } from './TempleList';

/** The tab with the sights of the country. */
export function ArticleScreen() {
  const { top } = useSafeAreaInsets();
  return (
    <View style={STYLES.containerPrimary}>
      <TempleList top={top + DISCOVER_TAB_BAR_HEIGHT} />
    </View>
  );
}
