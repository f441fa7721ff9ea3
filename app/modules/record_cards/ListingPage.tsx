import { useNavigation } from '@react-navigation/native';
import type { ComponentType, PropsWithChildren } from 'react';
import { View } from 'react-native';
import type { Navigation } from '@/shared/routes';
import { LISTING_HEADER_HEIGHT, ListingHeader, type SearchResultProps } from '@/shared/ui/headers/ListingHeader';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { STYLES } from '@/shared/ui/theme/styles';

interface ListingPageProps<Filter> {
  title: string;
  /** Shows the records that a search has found. */
  SearchResult: ComponentType<SearchResultProps<Filter>>;
  /** Limits the search to some records. */
  filterOption?: Filter;
}

/** A page with a title, a search, and lists of records. */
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
