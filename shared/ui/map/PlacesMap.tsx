/*
 * Joins places that lie close together into groups, and hands the map one marker for each group
 * near the visible region. The settled region drives this: its zoom gives the reach, the reach
 * gives the groups, and the position decides which of them are drawn. Pressing a group's marker
 * fits the map to its places, which settles a new region and so may split the group.
 */
import { useImperativeHandle, useMemo, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { type MapHandle, type MapMarker, MapView, type MapViewProps } from '@/platform/map';
import { STYLES } from '../theme/styles';
import { Text } from '../texts/Text';
import { THEME } from '../theme/theme';
import { windowSize } from '../screen/windowSize';
import { gather, isAround, leaveRoom, reachIn } from './clusters';

interface PlacesMapProps extends MapViewProps {
  /**
   * Any number of places. Places that would cover each other share one marker, and a press on this marker zooms in.
   * Pass the same array as long as no place has changed.
   */
  places: readonly MapMarker[];
}

/**
 * One shared array, because a new `[]` as the default would make the list of markers anew at each
 * render.
 */
const NO_MARKERS: MapMarker[] = [];
const AROUND_PLACES = { top: 140, right: 60, bottom: 260, left: 60 };

/** A map of many places. All `markers` are drawn too, and never joined. */
export function PlacesMap({ ref, places, markers = NO_MARKERS, initialRegion, onRegionSettled, ...rest }: PlacesMapProps) {
  const map = useRef<MapHandle>(null);
  // Callers get this handle instead of the map's own, so that their margins too are reduced in
  // small windows.
  useImperativeHandle(ref, () => ({
    animateToRegion: (...given) => map.current?.animateToRegion(...given),
    fitToCoordinates: (coordinates, padding) => map.current?.fitToCoordinates(coordinates, padding && leaveRoom(padding, windowSize())),
  }));
  const { width } = useWindowDimensions();
  const [region, setRegion] = useState(initialRegion);

  const reach = reachIn(region, width);
  // The reach is a power of two, so moving the map or zooming slightly mostly leaves it equal and
  // the grouping isn't repeated. At width 390 and a `longitudeDelta` of 5, it is 0.5 degrees.
  const groups = useMemo(() => gather(places, reach), [places, reach]);
  const shown = useMemo(
    () =>
      groups
        .filter(([first]) => isAround(region, first!))
        .map((group): MapMarker => {
          // A group is never empty: `gather` starts each one with a place. The marker stands at
          // this first place, not in the middle of the group.
          const [first] = group as [MapMarker];
          if (group.length === 1) return first;
          return {
            id: `${first.id} and ${group.length - 1} more`,
            latitude: first.latitude,
            longitude: first.longitude,
            label: `${group.length}: ${first.label ?? ''} …`,
            view: <GroupSign count={group.length} />,
            onPress: () => map.current?.fitToCoordinates(group, leaveRoom(AROUND_PLACES, windowSize())),
          };
        }),
    [groups, region],
  );

  return (
    <MapView
      {...rest}
      ref={map}
      initialRegion={initialRegion}
      markers={useMemo(() => [...shown, ...markers], [shown, markers])}
      onRegionSettled={(settled) => {
        // Set only when the map has come to rest, so markers aren't worked out again during a
        // movement.
        setRegion(settled);
        onRegionSettled?.(settled);
      }}
    />
  );
}

/**
 * A circle for short numbers; longer ones widen it, while the height stays 44.
 */
const GroupSign = ({ count }: { count: number }) => (
  <View style={styles.sign}>
    <Text weight="bold" style={styles.count}>
      {count}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  sign: {
    ...STYLES.center,
    minWidth: 44,
    height: 44,
    paddingHorizontal: 8,
    borderWidth: 3,
    borderColor: THEME.WHITE,
    borderRadius: 22,
    backgroundColor: THEME.BLUE_LABEL,
  },
  count: { fontSize: THEME.FONT_H6, color: THEME.WHITE },
});
