/*
 * Fills an empty list with a title, a description and a button that starts a declaration. The
 * edition decides where the button leads: the global one goes to onCreateArrival, others to the
 * choice of a profile once the session check has passed.
 */
import { useNavigation } from '@react-navigation/native';
import { ADD_MENU, onCreateArrival } from '@/app/modules/start';
import { useEdition } from '@/services/edition/current';
import { checkValidAuth } from '@/services/session/gate';
import { strings } from '@/shared/i18n/catalogue';
import { type Navigation, openRoute } from '@/shared/routes';
import { Button } from '@/shared/ui/Button';
import { EmptyScreen } from '@/shared/ui/EmptyScreen';

/** Stands in an empty list of declarations, and begins one. */
export function NoArrivals() {
  const navigation = useNavigation<Navigation>();
  const isGlobal = useEdition() === 'global';
  const begin = () => {
    // The check runs here for the other editions alone; when it returns false, SELECT_PROFILE is
    // not opened.
    if (isGlobal) onCreateArrival(ADD_MENU.INDIVIDUAL_ARRIVAL, navigation);
    else if (checkValidAuth(navigation)) openRoute(navigation, 'SELECT_PROFILE', { is_submit_arrival: true });
  };
  return (
    <EmptyScreen noBackground title={strings('noArrivals')} description={strings('applyEArrivalDes')}>
      <Button label={strings('applyEArrival')} onPress={begin} style={{ marginTop: 8 }} />
    </EmptyScreen>
  );
}
