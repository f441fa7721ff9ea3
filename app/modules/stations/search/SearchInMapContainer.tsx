import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { PoliceStation } from '@/shared/domain/records/places';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { usePageTitle } from '@/shared/ui/headers/usePageTitle';
import { useReconnected } from '@/shared/ui/screen/useIsOffline';
import { useMapStore } from '../records/mapStore';
import { SearchInMapScreen } from './SearchInMapScreen';
import { onClearSearch, onSearch } from './searchStations';

/** After a pause of this length the typed word counts as complete. */
const PAUSE = 500;

/** The route "SEARCH_IN_MAP": finds a station by its name or place, and hands it to the screen that asked. */
export function SearchInMapContainer() {
  usePageTitle(strings('Findstation'));
  const { goBack } = useNavigation<Navigation>();
  const { params } = useRoute<RouteProp<RouteParameters, 'SEARCH_IN_MAP'>>();
  const { searchResults, loadingSearch } = useMapStore();
  const [text, setText] = useState('');
  // The keyboards of phones add a space after a word.
  const wanted = text.trim();
  const [answered, setAnswered] = useState('');
  // Without a connection only some stations are known, so the search runs again when the connection returns.
  const [connections, setConnections] = useState(0);
  useReconnected(() => setConnections(connections + 1));

  useEffect(() => {
    if (!wanted) {
      onClearSearch();
      return undefined;
    }
    const waiting = setTimeout(() => void onSearch(wanted).then(() => setAnswered(wanted)), PAUSE);
    return () => clearTimeout(waiting);
  }, [wanted, connections]);
  useEffect(() => onClearSearch, []);

  const onMarkerPress = (station: PoliceStation) => {
    params.callback(station);
    goBack();
  };
  return (
    <SearchInMapScreen
      text={text}
      data={wanted ? searchResults : []}
      loading={loadingSearch}
      isAnswered={answered === wanted}
      onChangeText={setText}
      onMarkerPress={onMarkerPress}
      goBack={goBack}
    />
  );
}
