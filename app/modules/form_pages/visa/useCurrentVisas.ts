import { useEffect } from 'react';
import { useStore } from 'zustand';
import type { StepForm } from '@/app/modules/form';
import { useAuthStore } from '@/services/session/store';
import type { VisaTypeObj } from '@/shared/domain/records/references';
import { visaName } from '@/shared/domain/visas/visaTexts';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { showAlert } from '@/shared/ui/popups/alerts';
import { useEdition } from '@/shared/edition';
import { type Applicant, type OfferSituation, withCurrentVisa } from './visaChoices';
import { useFetchVisaType } from '@/app/modules/visa';

/**
 * Until a form is handed in, a visa costs the operator's present price, however long ago it was chosen. If the chosen visa is no longer offered, the
 * traveller is told so and has to choose another one.
 */
export function useCurrentVisas({ store, set }: StepForm, form: OfferSituation['form'], isLocked?: () => boolean): void {
  // The list that the device remembers may be old and lack a visa that is offered now, so this waits for the server's list.
  const { data, isFetchedAfterMount } = useFetchVisaType();
  const visaTypes = isFetchedAfterMount ? data : undefined;
  const edition = useEdition();
  const config = useAuthStore((state) => state.config);
  const { language } = useHookLanguage();
  const isLoading = useStore(store, (state) => state.isLoading);
  const visaType = useStore(store, ({ values }) => values.visaType);
  const members = useStore(store, ({ values }) => values.members);

  useEffect(() => {
    if (!visaTypes?.length || isLoading || isLocked?.()) return;
    const { values } = store.getState();
    const withdrawn = new Map<string, VisaTypeObj>();
    const update = <Traveller extends Applicant>(traveller: Traveller): Traveller => {
      const present = withCurrentVisa(traveller, visaTypes, { form, edition, config });
      if (traveller.visaType && !present.visaType) withdrawn.set(traveller.visaType.key ?? '', traveller.visaType);
      return present;
    };

    const own = update(values);
    if (own.visaOption !== values.visaOption) set('visaOption', own.visaOption);
    if (own.visaType !== values.visaType) set('visaType', own.visaType);
    const present = members?.map(update);
    if (present?.some((member, place) => member !== members?.[place])) set('members', present);
    for (const gone of withdrawn.values()) showAlert(visaName(gone, language), strings('visaNoLongerOffered'));
  }, [store, set, form, isLocked, visaTypes, edition, config, language, isLoading, visaType, members]);
}
