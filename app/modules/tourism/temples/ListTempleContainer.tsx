/*
 * Places the list below a spacer as high as the safe area and the header together. The header
 * comes last, so it is drawn over that space, and it receives the component for search results.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import type { Navigation } from '@/shared/routes';
import { EmptyScreen } from '@/shared/ui/lists/EmptyScreen';
import { LISTING_HEADER_HEIGHT, ListingHeader, type SearchResultProps } from '@/shared/ui/headers/ListingHeader';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { STYLES } from '@/shared/ui/theme/styles';
import { TempleList } from './TempleList';

/** The route "LIST_TEMPLE": all sights, with a search. */
export function ListTempleContainer() {
  const navigation = useNavigation<Navigation>();
  return (
    <View style={STYLES.containerPrimary}>
      <SafeArea edges="safeTop" style={{ paddingBottom: LISTING_HEADER_HEIGHT }} />
      <TempleList />
      <ListingHeader title="Temples" goBack={navigation.goBack} SearchResult={TempleSearchResult} />
    </View>
  );
}

/**
 * A blank text would make templesWith return all published sights, so it gets the empty screen.
 * The text is passed on untrimmed, because templesWith drops the spaces itself.
 */
const TempleSearchResult = ({ searchText }: SearchResultProps) => (searchText.trim() ? <TempleList searchText={searchText} /> : <EmptyScreen noBackground />);
