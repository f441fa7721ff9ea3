import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import type { MapHandle } from '@/platform/map';
import type { Temple } from '@/shared/domain/records/places';
import { strings } from '@/shared/i18n/catalogue';
import { type Navigation, openRoute } from '@/shared/routes';
import { CAPITAL, isInCountry } from '@/shared/ui/map/mapRegion';
import { askOwnPosition, findOwnPosition } from '@/shared/ui/map/ownPosition';
import { showAlert } from '@/shared/ui/popups/alerts';
import type { Point } from '@/shared/utilities/distance';
import { MapScreen } from './MapScreen';
import { useTouristPositions } from './useTouristPositions';

/** The map opens here, between the great temples, wherever the device is. */
const OPENING_CENTRE = { latitude: 13.398357004774095, longitude: 103.86535091617064 };

const regionAt = (place: Point) => ({ ...place, latitudeDelta: 0.0421, longitudeDelta: 0.0421 });

/** The scene "Maps": the sights around the middle of a map. */
export function MapContainer() {
  const navigation = useNavigation<Navigation>();
  const map = useRef<MapHandle>(null);
  const { items, lookAt, onMapChange } = useTouristPositions(regionAt(OPENING_CENTRE));
  const isTouched = useRef(false);

  // Asks for the position early, so that the map can show it as soon as it is known.
  useEffect(() => void findOwnPosition(), []);

  const goTo = (place: Point) => {
    const region = regionAt(place);
    lookAt(region);
    map.current?.animateToRegion(region);
  };
  const goToOwnPosition = async () => {
    isTouched.current = false;
    // If the person has moved the map in the meantime, the map stays where they left it.
    const position = await askOwnPosition(() => !isTouched.current);
    if (!position) return;
    const isHere = isInCountry(position);
    goTo(isHere ? position : CAPITAL);
    if (!isHere) showAlert(strings('positionAbroad'));
  };

  return (
    <MapScreen
      mapRef={map}
      items={items}
      onReady={() => goTo(OPENING_CENTRE)}
      onTouch={() => {
        isTouched.current = true;
        return false;
      }}
      onMapChange={onMapChange}
      onPressItem={(item: Temple) => openRoute(navigation, 'DETAIL_TEMPLE', { data: item })}
      onCurrent={() => void goToOwnPosition()}
    />
  );
}
