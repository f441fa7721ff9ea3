import { useNavigation } from '@react-navigation/native';
import { ADD_MENU, onCreateArrival } from '@/app/modules/start';
import { checkValidAuth, unlessGroupsAreOff } from '@/services/session/gate';
import type { TravellerCategory } from '@/shared/domain/forms/formChoices';
import { strings } from '@/shared/i18n/catalogue';
import { type Navigation, openRoute } from '@/shared/routes';
import { Button } from '@/shared/ui/buttons/Button';
import { EmptyScreen } from '@/shared/ui/lists/EmptyScreen';

interface NoArrivalsProps {
  /** Whether the list shows groups. */
  isGroup?: boolean;
  /** The kind of traveller for whom to begin a declaration, if the person has chosen one. */
  cardType?: TravellerCategory;
}

/** Shown in an empty list of declarations. Its button begins a declaration of the kind that the list shows. */
export function NoArrivals({ isGroup, cardType }: NoArrivalsProps) {
  const navigation = useNavigation<Navigation>();
  const begin = () => {
    if (!isGroup) onCreateArrival(ADD_MENU.INDIVIDUAL_ARRIVAL, navigation, false, { cardType });
    else if (checkValidAuth(navigation)) unlessGroupsAreOff(() => openRoute(navigation, 'GROUP_DETAIL', { cardType }));
  };
  return (
    <EmptyScreen noBackground title={strings('noArrivals')} description={strings('applyEArrivalDes')}>
      <Button label={strings(isGroup ? 'SubmitgroupeArrival' : 'applyEArrival')} onPress={begin} style={{ marginTop: 8 }} />
    </EmptyScreen>
  );
}
