import { useNavigation } from '@react-navigation/native';
import type { ComponentType, PropsWithChildren } from 'react';
import { View } from 'react-native';
import type { Navigation } from '@/shared/routes';
import { LISTING_HEADER_HEIGHT, ListingHeader, type SearchResultProps } from '@/shared/ui/headers/ListingHeader';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { STYLES } from '@/shared/ui/theme/styles';

interface ListingPageProps<Filter> {
  title: string;
  /** Shows what a search finds. */
  SearchResult: ComponentType<SearchResultProps<Filter>>;
  /** Narrows the search. */
  filterOption?: Filter;
}

/** Lists of records under a title and a search. */
export function ListingPage<Filter>({ title, SearchResult, filterOption, children }: PropsWithChildren<ListingPageProps<Filter>>) {
  const navigation = useNavigation<Navigation>();
  return (
    <View style={STYLES.containerPrimary}>
      <SafeArea edges="safeTop" style={{ paddingBottom: LISTING_HEADER_HEIGHT }} />
      {children}
      <ListingHeader title={title} goBack={navigation.goBack} SearchResult={SearchResult} params={{ filterOption }} />
    </View>
  );
}
