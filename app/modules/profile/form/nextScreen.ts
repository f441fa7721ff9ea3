import type { Edition } from '@/shared/domain/edition';
import { toProfileParams } from '@/shared/domain/travellers/travellerShapes';
import type { Profile } from '@/shared/domain/records/traveller';
import type { NewProfileParams } from '@/shared/routeParameters/travellers';
import { type Navigation, openRoute } from '@/shared/routes';

/** After a profile was saved, opens the screen for which its form was opened. */
export function onContinue(navigation: Navigation, profile: Profile, params: NewProfileParams, edition: Edition, isFurther = false): void {
  const { is_create_profile, is_view_create_profile, selectedProfileKey, isVisaForm, is_submit_visa, is_submit_arrival, cardType, is_copy, formKey } = params;
  if (params.onProfile) return params.onProfile(profile);
  const traveller = { is_copy, selectedProfileKey: profile.key };

  if (is_create_profile) {
    navigation.dispatch({ type: 'REPLACE', payload: { name: 'SELECT_PROFILE' } });
  } else if (selectedProfileKey || is_view_create_profile) {
    navigation.goBack();
  } else if (isVisaForm || is_submit_visa) {
    openRoute(navigation, 'APPLY_VISA_FORM', traveller);
  } else if (edition === 'global' || cardType || is_submit_arrival) {
    openRoute(navigation, 'APPLY_ARRIVAL_FORM', { ...traveller, formKey, profile: toProfileParams(profile), isFurther });
  } else {
    navigation.goBack();
  }
}

/** Whether the traveller may already have handed in the declaration that comes next. */
export const mayRepeat = (
  { is_copy, formKey, is_create_profile, is_view_create_profile, selectedProfileKey, onProfile }: NewProfileParams,
  edition: Edition,
): boolean => edition === 'global' && !(is_copy || formKey || is_create_profile || is_view_create_profile || selectedProfileKey || onProfile);
