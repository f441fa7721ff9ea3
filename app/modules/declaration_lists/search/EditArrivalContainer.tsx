import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { usePicker } from '@/app/modules/form';
import { DOREDURU_PHONE, findPhoneCountry } from '@/shared/domain/travellers/phoneCountries';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { EditArrivalScreen } from './EditArrivalScreen';
import { type ArrivalSearch, lookUpArrival, searchErrors } from './lookUpArrival';

/** The route "EDIT_ARRIVAL_FORM": finds a declaration by passport and phone number, whichever device it was made on. */
export function EditArrivalContainer() {
  const navigation = useNavigation<Navigation>();
  const { params } = useRoute<RouteProp<RouteParameters, 'EDIT_ARRIVAL_FORM'>>();
  const pick = usePicker();
  const [typed, setTyped] = useState<ArrivalSearch>({ ...params });
  // Until the person picks a code, it is that of the passport's country, as in the form of the declaration.
  const search = { ...typed, phoneCountryCode: typed.phoneCountryCode ?? findPhoneCountry(typed.nationality?.alpha_2_code) ?? DOREDURU_PHONE };
  /** How often the search was refused. Each time the page scrolls to the first wrong field. */
  const [refusals, setRefusals] = useState(0);
  const [process, setProcess] = useState(false);

  const update = (change: ArrivalSearch) => setTyped((former) => ({ ...former, ...change }));

  const pickCountry = () =>
    pick(
      {
        listType: 'GEO_COUNTRIES',
        title: strings('PassportIssuedCountry'),
        field: 'nationality',
        orderByField: 'en_short_name',
        icon: 'navigate-outline',
        useLetterAvatar: true,
        isNationality: true,
      },
      (country) => update({ nationality: country }),
    );
  const pickCode = () =>
    pick({ listType: 'PHONE_COUNTRIES', title: strings('countryCode'), field: 'phoneCountryCode', orderByField: 'order', noAvatar: true }, (country) =>
      update({ phoneCountryCode: country }),
    );

  const find = async () => {
    setProcess(true);
    if (!(await lookUpArrival(search, navigation))) setRefusals((count) => count + 1);
    setProcess(false);
  };

  return (
    <EditArrivalScreen
      search={search}
      refusals={refusals}
      process={process}
      errors={refusals > 0 ? searchErrors(search) : {}}
      update={update}
      onCountry={pickCountry}
      onCode={pickCode}
      onSearch={() => void find()}
      goBack={navigation.goBack}
    />
  );
}
