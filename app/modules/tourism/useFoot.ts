import { useRoute } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { APP_TAB_HEIGHT } from '@/shared/ui/tabs/TabBar';

/** The height of the page's lower part that the main tabs cover. When the page is opened without the main tabs, only the home indicator covers it. */
export function useFoot(): number {
  const { bottom } = useSafeAreaInsets();
  return useRoute().name === 'Tourism' ? APP_TAB_HEIGHT : bottom;
}
