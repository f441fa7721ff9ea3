import { isCounterDevice } from '@/services/session/counter';
import { checkValidAuth, unlessGroupsAreOff } from '@/services/session/gate';
import type { SelectProfileParams, SubmissionPurpose } from '@/shared/routeParameters/travellers';
import { openRoute, type RouteOpener } from '@/shared/routes';
import type { AddMenuItem } from './addMenu';

/**
 * Opens the first screen for what the traveller wants to begin. With `scanFirst` the passport is scanned first; a counter always begins with the
 * passport.
 */
export function onCreateArrival(
  { key }: Pick<AddMenuItem, 'key'>,
  navigation: RouteOpener,
  scanFirst = false,
  /** Limits the profiles that can be chosen, and tells the list for what. */
  parameters?: Pick<SelectProfileParams, 'cardType' | 'visa_code' | 'nationality_code' | 'passport_type_key'>,
) {
  if (!checkValidAuth(navigation)) return;

  const startFor = (purpose: SubmissionPurpose, choice: SubmissionPurpose = {}) => {
    if (scanFirst || isCounterDevice()) {
      openRoute(navigation, 'MRZ', { toRoute: 'NEW_PROFILE', ...purpose, enable_select_profile: true, disable_manual: true });
    } else {
      openRoute(navigation, 'SELECT_PROFILE', { ...purpose, ...choice, ...parameters });
    }
  };

  switch (key) {
    case 'ADD_PROFILE':
      return openRoute(navigation, 'MRZ', { toRoute: 'NEW_PROFILE', is_create_profile: true });
    case 'FOREIGNER_INDIVIDUAL':
      return startFor({ is_submit_arrival: true });
    case 'APPLY_VISA':
      return startFor({ is_submit_visa: true }, { cardType: 'FOREIGN' });
    case 'FOREIGNER_GROUP':
      return unlessGroupsAreOff(() => openRoute(navigation, 'APPLY_GROUP_ARRIVAL'));
    case 'UPDATE_ARRIVAL':
      return openRoute(navigation, 'EDIT_ARRIVAL_FORM');
    case 'GROUP_VISA':
      return;
  }
}
