import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { modifyValidateProfileField } from '@/app/modules/required_fields';
import { type Step, useStepForm } from '@/app/modules/form';
import { logFailure } from '@/platform/logFailure';
import { getDefaultPassportType } from '@/storage/defaultPassportType';
import { getEdition, useEdition } from '@/shared/edition';
import { checkExistPassportNo } from '@/services/records/arrivalSearches';
import { validFrom } from '@/services/records/validity';
import { isAtCounter, isCounterDevice } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { today } from '@/services/today';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Profile } from '@/shared/domain/records/traveller';
import { holderLines, withCorrection } from '@/shared/domain/visas/otherPassport';
import { closeScreen, type Navigation, openRoute, type RouteParameters } from '@/shared/routes';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { outdatedRecords } from '@/storage/outdatedRecords';
import { mayRepeat, onContinue } from './nextScreen';
import { PassportDetail } from './PassportDetail';
import { checkProfile, followProfile } from './profileRules';
import { initialStateCreateProfile } from './profileState';
import { createTraveller } from './traveller';

interface SavedTraveller {
  profile: Profile;
  /** The traveller's declarations that are still valid. Null when they couldn't be searched for, which the traveller has been told. */
  exist_movements: ArrivalMovement[] | null;
}

const STEPS: readonly Step[] = [
  {
    id: 'passport',
    page: PassportDetail,
    required: (values) => modifyValidateProfileField(values),
    check: (values) => checkProfile(values, getEdition(), useAuthStore.getState().config, today()),
  },
];

/** The form of one traveller: its first values, how it is saved, and which screen follows. */
export function useNewProfile(askWhetherCorrect: () => Promise<boolean>) {
  const navigation = useNavigation<Navigation>();
  const route = useRoute<RouteProp<RouteParameters, 'NEW_PROFILE'>>();
  const { params = {} } = route;
  const { selectedProfileKey, mrzData, contact } = params;
  const edition = useEdition();
  const isCounter = useAuthStore(isAtCounter);
  const [traveller] = useState(createTraveller);
  // The form of another traveller may be open below this one, with its own draft.
  const [place] = useState(() => formsBelow(navigation, route.key));

  const form = useStepForm<SavedTraveller>({
    steps: STEPS,
    initial: initialStateCreateProfile(),
    load: selectedProfileKey ? () => traveller.open(selectedProfileKey, (answer) => form.fill(answer)) : undefined,
    // At a counter there is no draft, since the next traveller is another person.
    draftKey: selectedProfileKey || isCounter ? undefined : `profile/new${place || ''}`,
    follow: (field, values) => followProfile(edition, field, values),
    confirm: async () => {
      await traveller.isKnown();
      const isCorrect = edition === 'mainland' || (await askWhetherCorrect());
      // Without a connection this step fails silently, and the save then tells the person.
      if (isCorrect) await traveller.name(form).catch(() => {});
      return isCorrect;
    },
    save: async (values) => {
      const profile = await traveller.save(values);
      if (!profile) return null;
      return { profile, exist_movements: mayRepeat(params, edition) ? await checkExistPassportNo(profile, validFrom(), isCounter) : [] };
    },
    onFinish: ({ profile, exist_movements }) => {
      warnOfOtherPassport(profile).catch((error: unknown) => logFailure('The records for another passport are not known', error));
      const isFurther = exist_movements?.length !== 0;
      const goOn = () => onContinue(navigation, profile, params, edition, isFurther);
      if (exist_movements?.length) openRoute(navigation, 'LIST_EXIST_ARRIVAL', { exist_movements, cb: goOn });
      else goOn();
    },
    // Somebody who leaves a form at a counter has ended their visit, unless another form has asked for this traveller.
    onLeave: (isGivenUp) => closeScreen(navigation, isGivenUp && isCounterDevice() && !params.onProfile && !selectedProfileKey),
    label: () => 'save',
    // The next person to be typed in may be somebody else, so the form forgets its values when it is left.
    asksToLeave: 'changed',
  });

  // The camera returns with a passport, or without one if the person wants to fill in the form by hand.
  const begin = useEffectEvent(() => {
    if (selectedProfileKey && !mrzData) return;
    if (mrzData) traveller.scan(mrzData, form);
    else traveller.next(form);
    if (edition === 'global') return;
    if (!mrzData) getDefaultPassportType().then((passportType) => form.preset({ passportType }), logMissing);
    if (contact && !form.store.getState().values.phoneNumber) form.replace(contact);
  });
  useEffect(() => begin(), [route.params]);

  return { form, steps: STEPS, isEdit: Boolean(selectedProfileKey) };
}

/** Whoever has renewed their passport learns now, and not at the border, that what they have is for the old one. */
async function warnOfOtherPassport(profile: Profile) {
  const { visas, declarations } = await outdatedRecords({ ...profile, profile_key: profile.key });
  const record = visas[0] ?? declarations[0];
  if (record) showAlert(holderLines(record), withCorrection(strings('onlyForPassport'), ...visas));
}

function formsBelow(navigation: Navigation, key: string): number {
  const { routes } = navigation.getState();
  return routes.filter(({ name }) => name === 'NEW_PROFILE').findIndex((route) => route.key === key);
}

const logMissing = (error: unknown) => logFailure('The usual passport type is not known', error);
