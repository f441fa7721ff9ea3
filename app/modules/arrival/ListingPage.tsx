/*
 * Frames whatever lists are passed as children with a titled header that can also search. The safe
 * area keeps LISTING_HEADER_HEIGHT free at the top, so the children begin below the header, which
 * is rendered after them. The header is given ArrivalSearchResult as the component for its
 * results.
 */
import { useNavigation } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import type { ArrivalFilter } from '@/shared/routeParameters/declarations';
import type { Navigation } from '@/shared/routes';
import { LISTING_HEADER_HEIGHT, ListingHeader, type SearchResultProps } from '@/shared/ui/ListingHeader';
import { SafeArea } from '@/shared/ui/SafeArea';
import { STYLES } from '@/shared/ui/styles';
import { ArrivalList } from './ArrivalList';

/** Lists of declarations under a title and a search, which the filter narrows. */
export function ListingPage({ title, filterOption, children }: PropsWithChildren<{ title: string; filterOption?: ArrivalFilter }>) {
  const navigation = useNavigation<Navigation>();
  return (
    <View style={STYLES.containerPrimary}>
      <SafeArea edges="safeTop" style={{ paddingBottom: LISTING_HEADER_HEIGHT }} />
      {children}
      <ListingHeader title={title} goBack={navigation.goBack} SearchResult={ArrivalSearchResult} params={{ filterOption }} />
    </View>
  );
}

/**
 * Empty text gives null, so no ArrivalList is mounted before something is typed. The typed text is
 * set after the spread and wins over a search_text already in params.
 */
const ArrivalSearchResult = ({ searchText, params }: SearchResultProps<ArrivalFilter>) =>
  searchText ? (
    <View style={STYLES.containerPrimary}>
      <ArrivalList filterOption={{ ...params, search_text: searchText }} />
    </View>
  ) : null;
