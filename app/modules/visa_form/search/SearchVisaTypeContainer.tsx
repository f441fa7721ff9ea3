/*
 * Connects the visa search to its route and to the start of a form. Nationality and passport type
 * select the offers, searchVisaTypes picks from these by the day, and choosing a visa begins an
 * application or a declaration with that visa's code and the passport's keys.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { ADD_MENU, onCreateArrival } from '@/app/modules/start';
import { useTravellerOffers } from '@/app/modules/form_pages';
import { isCounterDevice } from '@/services/session/counter';
import type { VisaType } from '@/shared/domain/records/references';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { SearchVisaTypeScreen } from './SearchVisaTypeScreen';
import { searchVisaTypes } from './searchVisaTypes';

/** Route "SEARCH_VISA_TYPE": shows the visas that fit a passport and a length of stay. */
export function SearchVisaTypeContainer() {
  const { params } = useRoute<RouteProp<RouteParameters, 'SEARCH_VISA_TYPE'>>();
  // Without parameters all three are undefined, and the search starts with nothing filled in.
  const { day, nationality, passportType } = params ?? {};
  const navigation = useNavigation<Navigation>();
  const offers = useTravellerOffers(nationality, passportType);

  /** Parameters for the list of profiles, so that only travellers with this passport can be chosen. */
  const chosen = ({ code }: VisaType) => ({
    visa_code: code ?? undefined,
    nationality_code: nationality?.alpha_3_code ?? undefined,
    passport_type_key: passportType?.key ?? undefined,
  });
  // While offers are expected the list shows as loading. A missing passport type counts as not
  // being the default one. The third argument for an arrival is false on a counter device, and for
  // a visa it is false everywhere.
  return (
    <SearchVisaTypeScreen
      day={day}
      nationality={nationality}
      passport_type={passportType}
      visa_types={searchVisaTypes(offers, offers.exemption, day, Boolean(passportType?.is_default))}
      list={offers.isExpected ? { state: 'loading' } : offers.list}
      goBack={navigation.goBack}
      onVisa={(item) => onCreateArrival(ADD_MENU.INDIVIDUAL_VISA, navigation, false, chosen(item))}
      onArrival={(item) => onCreateArrival(ADD_MENU.INDIVIDUAL_ARRIVAL, navigation, !isCounterDevice(), chosen(item))}
    />
  );
}
