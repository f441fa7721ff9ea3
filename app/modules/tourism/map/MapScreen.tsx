import { type RefObject, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MapHandle, MapMarker, MapRegion } from '@/platform/map';
import type { Temple } from '@/shared/domain/records/places';
import { strings } from '@/shared/i18n/catalogue';
import { CopiedPicture } from '@/shared/ui/pictures/CopiedPicture';
import { IMAGES } from '@/shared/ui/pictures/images';
import { MapRoundButton } from '@/shared/ui/map/MapRoundButton';
import { PlacesMap } from '@/shared/ui/map/PlacesMap';
import { INITIAL_REGION } from '@/shared/ui/map/mapRegion';
import { useOrientation } from '@/shared/ui/screen/OrientationProvider';
import { Picture } from '@/shared/ui/pictures/Picture';
import { STYLES } from '@/shared/ui/theme/styles';
import { placeOf } from '../temples/placeOf';
import { useFoot } from '../useFoot';
import { ListNearPinByBottomSheet } from './ListNearPinByBottomSheet';

interface MapScreenProps {
  mapRef: RefObject<MapHandle | null>;
  items: readonly Temple[];
  onReady: () => void;
  /** Called when somebody touches the map. The result false leaves the touch to the map. */
  onTouch: () => boolean;
  onMapChange: (region: MapRegion) => void;
  onPressItem: (item: Temple) => void;
  /** Moves the map to the position of the device. */
  onCurrent: () => void;
}

export function MapScreen({ mapRef, items, onReady, onTouch, onMapChange, onPressItem, onCurrent }: MapScreenProps) {
  const { isTablet } = useOrientation();
  const foot = useFoot();
  const places = useMemo(
    () => items.flatMap((item) => markerOf(item, () => onPressItem(item)) ?? []),
    // The function that opens a sight is a new object each time, but always does the same, so it is left out of the list.
    // oxlint-disable-next-line react/exhaustive-deps
    [items],
  );
  const nearMe = <MapRoundButton icon="near-me" label={strings('myPosition')} onPress={onCurrent} />;
  return (
    <View style={[STYLES.container, { paddingBottom: foot }]}>
      <View style={STYLES.flx1}>
        <View onStartShouldSetResponderCapture={onTouch} style={StyleSheet.absoluteFill}>
          <PlacesMap
            ref={mapRef}
            initialRegion={INITIAL_REGION}
            places={places}
            showsPosition
            onReady={onReady}
            onRegionSettled={onMapChange}
            style={styles.map}
          />
        </View>
        <View style={[StyleSheet.absoluteFill, styles.centre]}>
          <Picture alt="" source={IMAGES.DROP_LOCATION} contentFit="contain" style={styles.drop} />
        </View>
        {isTablet && <View style={styles.corner}>{nearMe}</View>}
        <ListNearPinByBottomSheet data={items} onPress={onPressItem} riding={nearMe} />
      </View>
    </View>
  );
}

function markerOf(item: Temple, onPress: () => void): MapMarker | null {
  const place = placeOf(item);
  return (
    place && {
      id: item.key,
      ...place,
      label: item.short_title ?? item.title ?? '',
      view: <CopiedPicture alt="" source={IMAGES.PIN_ZEZODE_WAT} contentFit="contain" style={styles.pin} />,
      onPress,
    }
  );
}

const styles = StyleSheet.create({
  // The colour of land, until the map itself has loaded.
  map: { flex: 1, backgroundColor: '#EFF5EC' },
  // The tip of the pin marks the middle of the map.
  centre: { alignItems: 'center', justifyContent: 'flex-end', bottom: '50%', pointerEvents: 'none' },
  drop: { width: 38, aspectRatio: 0.75 },
  pin: { width: 48, height: 48 },
  corner: { position: 'absolute', right: 16, bottom: 36 },
});
