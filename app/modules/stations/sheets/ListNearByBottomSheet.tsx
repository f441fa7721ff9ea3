/*
 * Shows the map's stations in a sheet that can stand at several heights, below controls for near
 * or all, the province and the kind of station. The sheet holds no state of its own: each control
 * reports to a callback from the props, and the new stations come back through the same props. The
 * listing state picks the body: a spinner while loading, otherwise a list whose empty case is
 * handled by NoStations. The sheet's stand also lives outside, and both dragging the sheet and
 * scrolling the list can change it.
 */
import type { ReactNode } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { STATION_TYPES_ARRAY } from '@/shared/domain/stations/stationKinds';
import { nameIn } from '@/shared/domain/stations/stations';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { MapSheet } from '@/shared/ui/map/MapSheet';
import { useOrientation } from '@/shared/ui/screen/OrientationProvider';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { RefreshControl } from '@/shared/ui/lists/RefreshControl';
import { SearchBar } from '@/shared/ui/headers/SearchBar';
import { Spinner } from '@/shared/ui/screen/Spinner';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { LocationCategoryButton } from './LocationCategoryButton';
import { NearbyPlace } from './NearbyPlace';
import { NearOrAll } from './NearOrAll';
import { NoStations } from './NoStations';
import { LIST_HEIGHTS } from '../records/places';
import type { StationMap } from '../useStationMap';

/**
 * Picks its members from StationMap instead of declaring them again, so a change of type there
 * shows up here when compiling.
 */
interface ListNearByBottomSheetProps extends Pick<
  StationMap,
  'stations' | 'listing' | 'category' | 'onCategory' | 'isNearby' | 'onNearBy' | 'onNavigate' | 'province' | 'showStation' | 'listStand' | 'setListStand'
> {
  /** Stands on the upper edge of the sheet and moves with it. */
  riding: ReactNode;
  /**
   * This callback and onSearch are not part of the picked members, so the parent has to supply
   * them separately.
   */
  onChooseProvince: () => void;
  onSearch: () => void;
}

/** The stations of the map as a list, with buttons that choose which stations to show. */
export function ListNearByBottomSheet(props: ListNearByBottomSheetProps) {
  // What the destructuring leaves over lands in open: onChooseProvince and onSearch, the two
  // callbacks that lead away from the list.
  const { stations, listing, category, onCategory, isNearby, onNearBy, onNavigate, province, showStation, listStand, setListStand, riding, ...open } = props;
  // Decides two things: whether the header has its own search button, and which set of
  // LIST_HEIGHTS the sheet uses.
  const { isTablet } = useOrientation();
  const { language } = useHookLanguage();

  // Given to the sheet apart from the list, so the controls neither scroll away nor disappear
  // while the spinner shows. A person can therefore change the kind or the province before the
  // stations have arrived. The search bar is in button mode here: it takes no text and just calls
  // onSearch. If the province has no name to show, the general word for a province stands in.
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
  // The loading case must be split off first, because NoStations has no words for it. A refetch
  // doesn't go through that branch by itself: isRefetching drives the pull-down indicator while
  // the rows stay in place. In onScroll, an offset of 9 at stand 0 raises the sheet to stand 1,
  // while an offset of 5, or the negative offset of a pull to refresh, leaves it alone. The check
  // for stand 0 also keeps scrolling from lowering a sheet that already stands higher.
  return (
    <MapSheet
      heights={LIST_HEIGHTS[isTablet ? 'tablet' : 'phone']}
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
          refreshControl={<RefreshControl refreshing={listing.isRefetching} onRefresh={listing.refetch} />}
          onScroll={({ nativeEvent: { contentOffset } }) => {
            // The sheet opens further when the person scrolls the list.
            if (contentOffset.y > 8 && listStand === 0) setListStand(1);
          }}
          ListEmptyComponent={<NoStations state={listing.state} kindKey={category.key} onRetry={listing.refetch} onNearest={onNavigate} />}
          contentContainerStyle={styles.content}
          style={styles.list}
        />
      )}
    </MapSheet>
  );
}

/**
 * A ScrollView grows by default, so categories sets flexGrow to 0; otherwise the row of kinds
 * would take spare height. The bottom padding in content lets the last card scroll well clear of
 * the lower edge.
 */
const styles = StyleSheet.create({
  search: { paddingVertical: 4, paddingHorizontal: 12 },
  choices: { ...STYLES.rows, gap: 12, paddingHorizontal: 12 },
  province: { ...STYLES.rows, flex: 1, justifyContent: 'flex-end', gap: 4, minHeight: 44 },
  provinceName: { flexShrink: 1, fontSize: THEME.FONT },
  categories: { flexGrow: 0, borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  category: { gap: 8, paddingHorizontal: 12, paddingVertical: 6 },
  list: { flex: 1, backgroundColor: THEME.BACKGROUND_PRIMARY },
  content: { paddingBottom: 100 },
});
