/*
 * Turns a kind of listing and an optional filter into a scrolling list of declaration cards. The
 * query hook supplies the props of the list, and the expiry day goes both into the query and to
 * the cards. While the shared list store reports processing, a loading layer lies over the whole
 * list.
 */
import { View } from 'react-native';
import { useEdition } from '@/services/edition/current';
import { useListArrival } from '@/services/records/listStore';
import type { ArrivalListing } from '@/shared/routeParameters/declarations';
import { AbsoluteLoading } from '@/shared/ui/AbsoluteLoading';
import { ListLoadingFooter } from '@/shared/ui/ListLoadingFooter';
import { MyFlashList } from '@/shared/ui/MyFlashList';
import { STYLES } from '@/shared/ui/styles';
import { ArrivalCard } from './ArrivalCard';
import type { ArrivalListFilter } from './arrivalQuery';
import { NoArrivals } from './NoArrivals';
import { useFetchListArrival } from './useFetchListArrival';
import { useExpiryKey } from './useExpiryKey';

interface ArrivalListProps {
  listing_type?: ArrivalListing;
  /**
   * The kind of listing is left out here because it has a prop of its own, which leaves one source
   * for it.
   */
  filterOption?: Omit<ArrivalListFilter, 'listing_type'>;
}

/** The account's declarations that match, the last changed first. It works without a connection. */
export function ArrivalList({ listing_type, filterOption }: ArrivalListProps) {
  const isGlobal = useEdition() === 'global';
  const expiryKey = useExpiryKey();
  const isDeleting = useListArrival(({ processing }) => processing);
  // The listing type is spread after the filter and so has the last word. The expiry day joins the
  // query only in the global edition; the cards receive it in both, but ArrivalCard ignores it
  // outside the global one.
  const { list, isLoadingMore } = useFetchListArrival({ ...filterOption, listing_type, ...(isGlobal && { expired_date_key: expiryKey }) });
  return (
    <View style={STYLES.flx1}>
      <MyFlashList
        {...list}
        drawDistance={1_000}
        renderItem={({ item }) => <ArrivalCard item={item} expire_date_key={expiryKey} />}
        // A search that finds nothing says no more than that.
        ListEmptyComponent={filterOption?.search_text ? undefined : NoArrivals}
        ListFooterComponent={<ListLoadingFooter loadingMore={isLoadingMore} />}
      />
      {isDeleting && <AbsoluteLoading />}
    </View>
  );
}

/**
 * The same component under a second name, so a change to the list shows wherever either name is
 * used.
 */
export { ArrivalList as ArrivalTabPage };
