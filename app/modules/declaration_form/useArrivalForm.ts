/*
 * Runs the declaration form from opening to handing in. One saver, made from the route's
 * parameters, loads and saves the records, supplies the plan that the step rules read, and knows
 * whether the visa is settled. Loading fills the form and then looks for matters to raise, such as
 * an expired passport or other declarations. Each save puts the stored values back into the form,
 * and finishing leads to the checkout or to the notice that the declaration is handed in. The
 * hooks at the end keep the open form in step with changes to the traveller and the visa.
 */
import { useNavigation } from '@react-navigation/native';
import { type RefObject, useState } from 'react';
import { useStepForm, useTravellerChanges, useVisaChanges } from '@/app/modules/form';
import { type FormErrors, REQUIRED } from '@/shared/domain/forms/formValues';
import { followStay, warnIfPassportExpired } from '@/app/modules/required_fields';
import { openCheckout } from '@/app/modules/payment';
import type { CheckExistProfileHandle } from '@/app/modules/profile';
import { askAgainForVisas, offerOwnVisas, useCurrentVisas, withPages } from '@/app/modules/form_pages';
import { useEdition } from '@/shared/edition';
import { isCounterDevice } from '@/services/session/counter';
import { choiceOf } from '@/shared/domain/applications/fixedVisa';
import type { ArrivalMovementSet } from '@/shared/domain/declarations/arrivalBuild';
import { followArrival } from '@/shared/domain/forms/dependentAnswers';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import type { ApplyArrivalParams } from '@/shared/routeParameters/declarations';
import { closeScreen, type Navigation, openRoute } from '@/shared/routes';
import type { DirectionHandle } from './DirectionModal';
import { showHandedIn } from './showHandedIn';
import { createArrivalSaver } from './state/arrivalSaver';
import { arrivalSteps } from './state/steps';
import { useJourneyOfVisa } from './useJourneyOfVisa';

/**
 * A missing profile comes first, since `check` in the step rules asks for one at each step of the
 * global edition. Other errors give undefined, and so does a visa error other than REQUIRED.
 */
function refusal({ profile_key, visaOption }: FormErrors): { title?: string; text: TextKey } | undefined {
  if (profile_key) return { title: strings('invalidProfile'), text: 'cahesErrorDescription' };
  return visaOption === REQUIRED ? { text: 'pleaseSelectVisa' } : undefined;
}

/** The form, with everything that happens between its pages and after the last page. */
export function useArrivalForm(params: ApplyArrivalParams, direction: RefObject<DirectionHandle | null>, existing: RefObject<CheckExistProfileHandle | null>) {
  const navigation = useNavigation<Navigation>();
  const edition = useEdition();
  // Made in the state's initialiser, so one saver lives as long as the screen. The steps below
  // hold its plan, and a second saver would leave them reading the plan of the first.
  const [saver] = useState(() => createArrivalSaver(params));
  const [steps] = useState(() => withPages(arrivalSteps(edition, saver.plan)));
  const [visaDetail, setVisaDetail] = useState<VisaMovement | null>();

  const offerOthers = (exist_movements: readonly ArrivalMovement[] | null) => {
    // The search isn't awaited, so its answer can arrive when the person is already on another
    // screen. The list must not open over that one.
    if (!exist_movements?.length || !navigation.isFocused()) return;
    if (edition === 'mainland') existing.current?.open(exist_movements);
    else openRoute(navigation, 'LIST_EXIST_ARRIVAL', { exist_movements });
  };

  // Somebody who leaves a form at a counter has ended their visit. The next visitor must not find their passport on the screen below.
  const leave = (isGivenUp = false) => closeScreen(navigation, params.isGroup || (isGivenUp && isCounterDevice()));

  const form = useStepForm<ArrivalMovementSet>({
    steps,
    load: async () => {
      const values = await saver.load((head) => form.fill(head));
      setVisaDetail(saver.rows().visaDetail);
      // Not awaited, so a settled declaration appears at once. The focus is passed as a function
      // because it counts when the offer is made, not now.
      if (saver.isLocked()) void offerOwnVisas(form, values, saver.rows(), () => navigation.isFocused());
      // For a settled declaration the passport isn't even checked, as `||` stops at the lock. If
      // the warning is given, the two questions below are left out.
      if (saver.isLocked() || warnIfPassportExpired(values, leave)) return values;
      // Runs beside the form, and a failed search is dropped: it costs only the offer, not the
      // opening.
      if (!params.isFurther) saver.findOthers(values).then(offerOthers, () => {});
      await askAgainForVisas(form, values, saver.rows());
      return values;
    },
    // Where both give the same field, the answer of `followStay` wins, because it is spread last.
    follow: (field, values, former) => ({ ...followArrival(field, values, former), ...(field === 'visaType' && followStay(values)) }),
    // Wrapped in a function because `checkVisas` is declared only further down, and it needs
    // `form` itself.
    confirm: () => checkVisas(),
    save: saver.save,
    // A counter saves only at the end: nobody comes back to a draft there, and the next travellers are waiting.
    savesAtEnd: isCounterDevice(),
    onSaved(records, _step, fill) {
      fill(records.values);
      setVisaDetail(records.visaDetail);
    },
    onFinish(records) {
      const isPaidHere = form.store.getState().shown.includes('payment');
      // When the checkout doesn't open, control falls through to the notice below, so finishing
      // still has a visible result.
      if (isPaidHere && openCheckout(navigation, records.invoiceMovement, records.visaDetail)) return;
      showHandedIn(records, navigation, direction.current);
    },
    onLeave: leave,
    asksToLeave: edition === 'global' ? 'always' : undefined,
    refusal,
    draftKey: saver.draftKey,
  });

  // The lock is passed as a function, since a visa that is bought while the form is open can
  // settle it later.
  useTravellerChanges(form, params.selectedProfileKey, saver.isLocked);
  const checkVisas = useCurrentVisas(form, 'declaration', saver.rows, saver.isLocked);
  useJourneyOfVisa(form);
  // Without a visa there is nothing to follow, hence null. `visaDetail` is set after loading and
  // after each save, so a visa that the save brings is followed from then on.
  useVisaChanges(form, visaDetail ? ['key', '=', visaDetail.key] : null, ([visa]) => {
    if (visa && saver.lockBought(visa)) form.replace(choiceOf(visa));
  });

  return { form, steps, visaDetail };
}
