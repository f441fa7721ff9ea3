import { useNavigation } from '@react-navigation/native';
import { getStationTitle } from '@/shared/domain/stations/stations';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { type Navigation, openRoute } from '@/shared/routes';
import { usePageTitle } from '@/shared/ui/headers/usePageTitle';
import { GPSScreen } from './GPSScreen';
import { useStationMap } from './useStationMap';

/** The route "GPS": police stations, hospitals and fire stations around a place, who can be called there, and the way. */
export function GPSContainer() {
  const navigation = useNavigation<Navigation>();
  const map = useStationMap();
  const { language } = useHookLanguage();
  // Names the station that was found, for those who can't see the sheet come up.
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
