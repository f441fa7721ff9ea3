/*
 * Holds the state of the visa search and connects its form to the lookup. What the person types is
 * merged into one search object, which feeds the form, the checks and lookUpVisa alike. Errors
 * stay hidden until a search has been refused once; from then on they are worked out anew at each
 * render, so they vanish as the fields are corrected.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useEdition } from '@/shared/edition';
import { checkValidAuth } from '@/services/session/gate';
import { type Navigation, openRoute } from '@/shared/routes';
import { usePhoneCountry } from '../localRecords';
import { CheckVisaScreen } from './CheckVisaScreen';
import { lookUpVisa, searchErrors, type VisaSearch } from './lookUpVisa';

/** The route "CHECK_VISA": finds a visa by passport and phone number, whichever account applied for it. */
export function CheckVisaContainer() {
  const navigation = useNavigation<Navigation>();
  const isGlobal = useEdition() === 'global';
  const knownCountry = usePhoneCountry();
  const [typed, setTyped] = useState<VisaSearch>({});
  // The known country is a default, and a chosen one wins because it is spread later. Since this
  // isn't copied into the state, a country that becomes known later still fills the field.
  const search = { phoneCountryCode: knownCountry, ...typed };
  /** How often the search was refused. Each time the page scrolls to the first wrong field. */
  const [refusals, setRefusals] = useState(0);
  const [isSearching, setSearching] = useState(false);

  const update = (change: VisaSearch) => setTyped((former) => ({ ...former, ...change }));

  const find = async () => {
    // The global edition asks for a valid session before anything else happens.
    if (isGlobal && !checkValidAuth(navigation)) return;
    if (Object.values(searchErrors(search)).length > 0) setRefusals((count) => count + 1);
    setSearching(true);
    // Also called when fields are wrong: it then shows the alert and returns without asking the
    // server. It catches a failed request itself, so the busy state ends afterwards.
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
