import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useEdition } from '@/shared/edition';
import { checkValidAuth } from '@/services/session/gate';
import { DOREDURU_PHONE } from '@/shared/domain/travellers/phoneCountries';
import { type Navigation, openRoute } from '@/shared/routes';
import { CheckVisaScreen } from './CheckVisaScreen';
import { lookUpVisa, searchErrors, type VisaSearch } from './lookUpVisa';

/** The route "CHECK_VISA": finds a visa by passport and phone number, whichever account applied for it. */
export function CheckVisaContainer() {
  const navigation = useNavigation<Navigation>();
  const isGlobal = useEdition() === 'global';
  const [search, setSearch] = useState<VisaSearch>({ phoneCountryCode: DOREDURU_PHONE });
  /** How often the search was refused. Each time the page scrolls to the first wrong field. */
  const [refusals, setRefusals] = useState(0);
  const [isSearching, setSearching] = useState(false);

  const update = (change: VisaSearch) => setSearch((former) => ({ ...former, ...change }));

  const find = async () => {
    if (isGlobal && !checkValidAuth(navigation)) return;
    if (Object.values(searchErrors(search)).length > 0) setRefusals((count) => count + 1);
    setSearching(true);
    await lookUpVisa(search, navigation);
    setSearching(false);
  };

  return (
    <CheckVisaScreen
      search={search}
      refusals={refusals}
      errors={refusals > 0 ? searchErrors(search) : {}}
      isSearching={isSearching}
      isGlobal={isGlobal}
      update={update}
      onCountry={() =>
        openRoute(navigation, 'COUNTRY', { selectedItem: search.phoneCountryCode, callBack: (phoneCountryCode) => update({ phoneCountryCode }) })
      }
      onCheckVisa={() => void find()}
      goBack={navigation.goBack}
    />
  );
}
