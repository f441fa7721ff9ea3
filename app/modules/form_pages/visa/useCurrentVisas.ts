import { useEffect } from 'react';
import { useStore } from 'zustand';
import type { StepForm } from '@/app/modules/form';
import { useAuthStore } from '@/services/session/store';
import type { Payer } from '@/shared/domain/bills/amounts';
import type { FormValues } from '@/shared/domain/forms/formValues';
import type { VisaType, VisaTypeObj } from '@/shared/domain/records/references';
import { isHandedIn } from '@/shared/domain/visas/visaProgress';
import { visaName } from '@/shared/domain/visas/visaTexts';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { showAlert } from '@/shared/ui/popups/alerts';
import { useEdition } from '@/shared/edition';
import { toNumber } from '@/shared/utilities/numbers';
import { chooseVisaType, isStillOffered, type OfferSituation } from './visaChoices';
import { useFetchVisaType } from './visaReads';

const FEES = ['fee_usd', 'transaction_fee'] as const;

/** The traveller of the form, or a member of its group. */
type Applicant = Payer & Pick<FormValues, 'passportType' | 'nationality'>;

/** The same traveller when nothing has changed, or when their visa was applied for already. */
function withCurrentVisa<Traveller extends Applicant>(traveller: Traveller, visaTypes: readonly VisaType[], situation: OfferSituation): Traveller {
  const { visaOption, visaStatus: status, visaType } = traveller;
  if (!visaType || visaOption?.visaHeaderKey || isHandedIn({ status })) return traveller;
  if (!isStillOffered(traveller, visaTypes, situation)) return { ...traveller, visaOption: null, visaType: null };
  const current = visaTypes.find(({ key }) => key === visaType.key);
  if (current && !visaOption) return { ...traveller, ...chooseVisaType(current, situation.edition) };
  if (!current || FEES.every((fee) => toNumber(current[fee]) === toNumber(visaType[fee]))) return traveller;
  return { ...traveller, visaType: { ...visaType, fee_usd: current.fee_usd, transaction_fee: current.transaction_fee } };
}

/**
 * Until a form is handed in, a visa costs what the operator asks now, however long ago it was chosen. Whoever
 * has chosen one that is no longer offered is told so, and chooses another.
 */
export function useCurrentVisas({ store, set }: StepForm, form: OfferSituation['form'], isLocked?: () => boolean): void {
  // What the device remembers of an earlier day may lack a visa that is offered by now.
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
