import { useNavigation } from '@react-navigation/native';
import { getStationTitle } from '@/shared/domain/stations/stations';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { type Navigation, openRoute } from '@/shared/routes';
import { usePageTitle } from '@/shared/ui/headers/usePageTitle';
import { GPSScreen } from './GPSScreen';
import { useStationMap } from './useStationMap';

/** The route "GPS": a map of police stations, hospitals and fire stations near a place. People can call a station or get directions to it. */
export function GPSContainer() {
  const navigation = useNavigation<Navigation>();
  const map = useStationMap();
  const { language } = useHookLanguage();
  // Tells screen readers which station was found, since their users can't see the sheet open.
  usePageTitle(map.selectedMarker ? getStationTitle(map.selectedMarker, language) : strings('Emergencyservices'));
  return (
    <GPSScreen
      {...map}
      goBack={navigation.goBack}
      onSearch={() => openRoute(navigation, 'SEARCH_IN_MAP', { callback: (station) => map.showStation(station, 1) })}
      onChooseProvince={() =>
        openRoute(navigation, 'DATA_SELECTOR', {
          icon: 'navigate-outline',
          title: strings('province'),
          listType: 'GEO_PROVINCE',
          orderByField: 'en_name',
          callback: (_listType, province) => map.onProvince(province),
        })
      }
    />
  );
}
