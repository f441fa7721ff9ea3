import { useNavigation } from '@react-navigation/native';
import { type Navigation, openRoute } from '@/shared/routes';
import { ListLoadingFooter } from '@/shared/ui/lists/ListLoadingFooter';
import { MyFlatList } from '@/shared/ui/lists/MyFlatList';
import { TempleItemCard } from './TempleItemCard';
import { useFetchListTemple } from './useFetchListTemple';

interface TempleListProps {
  searchText?: string;
  /** The height of the bar that covers the top of the list. */
  top?: number;
}

/** Pictures of the sights. A press on a picture opens the page of the sight. The list works without a connection. */
export function TempleList({ searchText, top = 0 }: TempleListProps) {
  const navigation = useNavigation<Navigation>();
  const { list, isLoadingMore } = useFetchListTemple(searchText);
  return (
    <MyFlatList
      {...list}
      progressViewOffset={top}
      renderItem={({ item }) => <TempleItemCard item={item} onPress={() => openRoute(navigation, 'DETAIL_TEMPLE', { data: item })} />}
      contentContainerStyle={{ paddingTop: top }}
      ListFooterComponent={<ListLoadingFooter loadingMore={isLoadingMore} />}
    />
  );
}
