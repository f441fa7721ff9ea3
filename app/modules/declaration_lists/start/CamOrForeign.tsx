/*
 * Joins the start screen to the routes: it reads the traveller category from the route, turns each
 * press into a navigation call and leaves all drawing to CamOrForeignScreen. The category is
 * passed on to the lists and to new declarations, but not to the profile routes.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { unlessGroupsAreOff } from '@/services/session/gate';
import { type AddMenuRow, REPORT_TO } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import { type Navigation, openRoute, type RouteParameters } from '@/shared/routes';
import { HANDED_IN } from '../arrivalTabs';
import { CamOrForeignScreen } from './CamOrForeignScreen';

/** The route "CAMORFOREIGN": everything that a citizen or a visitor can do with e-Arrival declarations. */
export function CamOrForeign() {
  const navigation = useNavigation<Navigation>();
  const { cardType } = useRoute<RouteProp<RouteParameters, 'CAMORFOREIGN'>>().params ?? {};

  // Any row that is neither of the first two begins a group, so a new entry in REPORT_TO needs a
  // branch of its own before the last one. Opening the group is handed to unlessGroupsAreOff as a
  // callback, so that the gate decides whether it runs.
  const start = ({ key }: AddMenuRow) => {
    if (key === REPORT_TO.create_profile.key) openRoute(navigation, 'NEW_PROFILE');
    else if (key === REPORT_TO.individual_submit.key) openRoute(navigation, 'SELECT_PROFILE', { cardType, is_submit_arrival: true });
    else unlessGroupsAreOff(() => openRoute(navigation, 'GROUP_DETAIL', { cardType }));
  };
  const openList = (type: 'INDIVIDUAL' | 'GROUP') =>
    openRoute(navigation, 'ARRIVAL_TAB', { type, cardType, title: strings(type === 'GROUP' ? 'GroupSub' : 'IndividualSub') });
  // Opens the same route as openList, but gives no type: the list is narrowed by the status keys
  // in HANDED_IN instead.
  const openSubmitted = () =>
    openRoute(navigation, 'ARRIVAL_TAB', {
      is_home: true,
      cardType,
      title: strings('SubmittedDeclarations2'),
      filterOption: { status_keys: HANDED_IN },
    });

  return (
    <CamOrForeignScreen
      title={strings(cardType === 'CAM' ? 'DoredurunCitizen1' : 'ForeignVisitor1')}
      goBack={navigation.goBack}
      onSelectedMenu={start}
      onSubmittedDeclaration={openSubmitted}
      onProfile={() => openRoute(navigation, 'SELECT_PROFILE', { title: strings('viewProfile1') })}
      onIndividual={() => openList('INDIVIDUAL')}
      onGroupSubmission={() => openList('GROUP')}
    />
  );
}
