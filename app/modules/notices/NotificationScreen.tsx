/*
 * Shows the signed-in account's notices as a list that grows while scrolling. The hook supplies
 * the rows, the loading state and the scroll handlers; this screen only passes them to the list
 * and reports a pressed notice to its caller.
 */
import { View } from 'react-native';
import { useAuthStore } from '@/services/session/store';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { ArrowBackHeaderForMenu } from '@/shared/ui/headers/ArrowBackHeaderForMenu';
import { ListLoadingFooter } from '@/shared/ui/lists/ListLoadingFooter';
import { MyFlatList } from '@/shared/ui/lists/MyFlatList';
import { STYLES } from '@/shared/ui/theme/styles';
import { NotificationCard } from './NotificationCard';
import type { Notice } from './notices';
import { useFetchNotification } from './useFetchNotification';

export function NotificationScreen({ onPress }: { onPress: (notice: Notice) => void }) {
  // The result is not used. The call is here so that a change of language renders the title again.
  useHookLanguage();
  const user = useAuthStore((state) => state.user);
  // `scrolling` is spread first into the list, so the props written after it win.
  const { data, state, isLoadingMore, scrolling } = useFetchNotification();
  return (
    <View style={STYLES.containerNewBg}>
      <ArrowBackHeaderForMenu title={strings('notification')} user={user} />
      <MyFlatList
        {...scrolling}
        data={data}
        state={state}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <NotificationCard item={item} onPress={() => onPress(item)} />}
        ListFooterComponent={<ListLoadingFooter loadingMore={isLoadingMore} />}
      />
    </View>
  );
}
