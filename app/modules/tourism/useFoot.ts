import { useRoute } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { APP_TAB_HEIGHT } from '@/shared/ui/tabs/TabBar';

/** How much of a tourism page lies under the main tabs; opened as a page of its own, it ends above the home indicator. */
export function useFoot(): number {
  const { bottom } = useSafeAreaInsets();
  return useRoute().name === 'Tourism' ? APP_TAB_HEIGHT : bottom;
}
