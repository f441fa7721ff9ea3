import { useCallback, useEffect, useState } from 'react';
import { useStore } from 'zustand';
import type { StepForm } from '@/app/modules/form';
import { useFetchVisaType } from '@/app/modules/visa';
import { currentSession } from '@/services/session/current';
import { useAuthStore } from '@/services/session/store';
import type { VisaType, VisaTypeObj } from '@/shared/domain/records/references';
import type { FormRows } from '@/shared/domain/saves/formSave';
import { useEdition } from '@/shared/edition';
import { strings, withColon } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { firstApplicationCheck } from './appliedElsewhere';
import { type Applicant, type OfferSituation, withCurrentVisa } from './visaChoices';

/** How long a confirmation waits for the list of visas, in milliseconds. Then the list that the device has must do. */
const PATIENCE = 5000;

/** The visas of the form's own traveller and of its members. */
function chosenVisas({ store }: StepForm) {
  const { visaType, members = [] } = store.getState().values;
  return [visaType, ...members.map((member) => member.visaType)];
}

/**
 * Until a form is handed in, a visa costs the operator's present price, however long ago it was chosen. If the chosen visa is no longer offered, the
 * traveller is told so and has to choose another one.
 *
 * The form may have been open for long when it is confirmed. The returned function asks the server once more, and answers whether the visas are still
 * those that the traveller has seen, and nobody has applied elsewhere meanwhile. If not, the traveller has been told.
 */
export function useCurrentVisas(form: StepForm, kind: OfferSituation['form'], rows: () => FormRows, isLocked?: () => boolean): () => Promise<boolean> {
  const { store, set } = form;
  const [isFirstApplication] = useState(() => firstApplicationCheck(form, rows));
  // The list that the device remembers may be old and lack a visa that is offered now, so this waits for the server's list.
  const { data, isFetchedAfterMount, refetch } = useFetchVisaType();
  const visaTypes = isFetchedAfterMount ? data : undefined;
  const edition = useEdition();
  const config = useAuthStore((state) => state.config);
  const isLoading = useStore(store, (state) => state.isLoading);
  const visaType = useStore(store, ({ values }) => values.visaType);
  const members = useStore(store, ({ values }) => values.members);

  const update = useCallback(
    (offered: readonly VisaType[]) => {
      const { values } = store.getState();
      const withdrawn = new Map<string, VisaTypeObj>();
      const updated = <Traveller extends Applicant>(traveller: Traveller): Traveller => {
        const present = withCurrentVisa(traveller, offered, { form: kind, edition, config });
        if (traveller.visaType && !present.visaType) withdrawn.set(traveller.visaType.key ?? '', traveller.visaType);
        return present;
      };

      const own = updated(values);
      if (own.visaOption !== values.visaOption) set('visaOption', own.visaOption);
      if (own.visaType !== values.visaType) set('visaType', own.visaType);
      const present = values.members?.map(updated);
      if (present?.some((member, place) => member !== values.members?.[place])) set('members', present);
      for (const gone of withdrawn.values()) showAlert(`${withColon(strings('VisaType'))}${gone.code ?? '-'}`, strings('visaNoLongerOffered'));
    },
    [store, set, kind, edition, config],
  );

  useEffect(() => {
    if (visaTypes?.length && !isLoading && !isLocked?.()) update(visaTypes);
  }, [update, isLocked, visaTypes, isLoading, visaType, members]);

  return async () => {
    const seen = chosenVisas(form);
    if (isLocked?.() || !seen.some(Boolean)) return true;
    const session = currentSession();
    const answer = await raceTimeOut(refetch(), PATIENCE).catch(() => null);
    if (session.isOver) return false;
    if (answer?.data?.length) update(answer.data);
    const present = chosenVisas(form);
    const changed = present.filter((visa, place) => visa !== seen[place]);
    if (changed.some(Boolean)) showAlert(strings('PaymentDetails'), strings('visaPriceChanged'));
    return changed.length === 0 && isFirstApplication();
  };
}
