/*
 * Shows the stations as a list in a sheet above the map, under the choices that decide which
 * stations these are. It holds no data itself: the stations, the choices and the height of the
 * sheet come from the map's shared state, and each tap goes back there through a handler. A change
 * of category or area therefore reaches the map and the list together. The height has two sources,
 * the sheet itself and scrolling in the list, and both write it with setListStand.
 */
import type { ReactNode } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { STATION_TYPES_ARRAY } from '@/shared/domain/stationKinds';
import { nameIn } from '@/shared/domain/stations';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { Button } from '@/shared/ui/Button';
import { Glyph } from '@/shared/ui/Glyph';
import { ListLoadingFooter } from '@/shared/ui/ListLoadingFooter';
import { ListState, type ListStateProps } from '@/shared/ui/ListState';
import { MapSheet } from '@/shared/ui/map/MapSheet';
import { useOrientation } from '@/shared/ui/OrientationProvider';
import { PressableScale } from '@/shared/ui/PressableScale';
import { SearchBar } from '@/shared/ui/SearchBar';
import { Spinner } from '@/shared/ui/Spinner';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import { usePagePerFling } from '@/storage/usePagePerFling';
import { emergencyCall } from './emergencyCall';
import { LocationCategoryButton } from './LocationCategoryButton';
import { NearbyPlace } from './NearbyPlace';
import { NearOrAll } from './NearOrAll';
import type { StationMap } from './useStationMap';

/**
 * GPSScreen spreads its whole map state into this component, so more than these fields arrives at
 * run time. A field has to be named here before the code can use it.
 */
interface ListNearByBottomSheetProps extends Pick<
  StationMap,
  'stations' | 'listing' | 'category' | 'onCategory' | 'isNearby' | 'onNearBy' | 'province' | 'showStation' | 'listStand' | 'setListStand'
> {
  /** Rides on its edge. */
  riding: ReactNode;
  onChooseProvince: () => void;
  /**
   * Used only on a tablet, where the header has a search field.
   */
  onSearch: () => void;
}

/**
 * A stand is a position in this list, counted from 0. The step from 0 to 1 in the scroll handler
 * thus raises the sheet from 0.3 to 0.5, on a tablet too, as both lists begin alike. Keep them in
 * rising order.
 */
const PHONE_HEIGHTS = [0.3, 0.5, 0.9];
/**
 * One stand more than on a phone, so position 3 exists only here.
 */
const TABLET_HEIGHTS = [0.3, 0.5, 0.85, 0.98];

/** The stations of the map as a list, and which ones they are. */
export function ListNearByBottomSheet(props: ListNearByBottomSheetProps) {
  const { stations, listing, category, onCategory, isNearby, onNearBy, province, showStation, listStand, setListStand, riding, ...open } = props;
  const { isTablet } = useOrientation();
  const { language } = useHookLanguage();
  // Both handlers have to be connected to the same list, the one below.
  const { onEndReached, onScroll } = usePagePerFling(listing.fetchMore);

  // Goes to the sheet apart from the list, so the choices stay in view and can be changed while
  // stations load or when none were found. Without a province, or without a name for it, the
  // button shows the general word.
  const header = (
    <>
      {isTablet && <SearchBar isButton noShadow onPress={open.onSearch} style={styles.search} />}
      <View style={styles.choices}>
        <NearOrAll isNearby={isNearby} onChange={onNearBy} />
        <PressableScale accessibilityHint={strings('province')} onPress={open.onChooseProvince} style={styles.province}>
          <Text weight="bold" numberOfLines={1} style={styles.provinceName}>
            {nameIn(language, province) || strings('province')}
          </Text>
          <Glyph name="chevron-down" size={18} />
        </PressableScale>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.categories} contentContainerStyle={styles.category}>
        {STATION_TYPES_ARRAY.map((kind) => (
          <LocationCategoryButton key={kind.key} kind={kind} isActive={kind.key === category.key} onPress={() => onCategory(kind)} />
        ))}
      </ScrollView>
    </>
  );
  // Only the state 'loading' replaces the list with a spinner. Refetching shows in the list's own
  // refresh sign and a further page in its footer, so the rows that are already there stay.
  return (
    <MapSheet
      heights={isTablet ? TABLET_HEIGHTS : PHONE_HEIGHTS}
      stand={listStand}
      onStand={setListStand}
      label={strings('Emergencyservices')}
      header={header}
      riding={riding}
    >
      {listing.state === 'loading' ? (
        <View aria-busy style={STYLES.centerMode}>
          <Spinner size="large" color={THEME.LINK} />
        </View>
      ) : (
        <FlatList
          data={stations}
          keyExtractor={({ key }) => key}
          renderItem={({ item }) => <NearbyPlace data={item} onPress={() => showStation(item)} />}
          initialNumToRender={5}
          showsVerticalScrollIndicator={false}
          refreshing={listing.isRefetching}
          onRefresh={listing.refetch}
          onEndReached={onEndReached}
          onEndReachedThreshold={0.5}
          onScroll={({ nativeEvent: { contentOffset } }) => {
            // The list takes a single scroll handler, so the paging hook's one must be called from
            // here, or it would hear of no scrolling. Below, an offset of 5 changes nothing, while
            // 9 at stand 0 sets stand 1. From then on the condition is false, so a sheet that is
            // higher already is left alone.
            onScroll();
            // Who wants to see more of the list gets more of it.
            if (contentOffset.y > 8 && listStand === 0) setListStand(1);
          }}
          ListEmptyComponent={<NoStations state={listing.state} onRetry={listing.refetch} />}
          ListFooterComponent={<ListLoadingFooter loadingMore={listing.isFetchingNextPage} />}
          style={styles.list}
        />
      )}
    </MapSheet>
  );
}

/**
 * Stands in for the rows when there are no stations. In the state 'ready' the search worked and
 * found nothing, so the message is enough; in another state the list could not be shown, and a
 * button for an emergency call comes first.
 */
function NoStations(list: Required<ListStateProps>) {
  const { text, onPress } = emergencyCall();
  return (
    <>
      {list.state !== 'ready' && <Button kind="destructive" icon="call" label={text} onPress={onPress} style={styles.emergency} />}
      <ListState {...list} />
    </>
  );
}

/**
 * `flexGrow: 0` keeps the row of categories as high as its buttons, since a ScrollView otherwise
 * grows into free space. `flexShrink` lets a long province name be cut short, which leaves room
 * for the arrow beside it.
 */
const styles = StyleSheet.create({
  search: { paddingVertical: 4, paddingHorizontal: 12 },
  choices: { ...STYLES.rows, gap: 12, paddingHorizontal: 12 },
  province: { ...STYLES.rows, flex: 1, justifyContent: 'flex-end', gap: 4, minHeight: 44 },
  provinceName: { flexShrink: 1, fontSize: THEME.FONT },
  categories: { flexGrow: 0, borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  category: { gap: 8, paddingHorizontal: 12, paddingVertical: 6 },
  emergency: { margin: 12 },
  list: { flex: 1, backgroundColor: THEME.BACKGROUND_PRIMARY },
});
