import { useEffect } from 'react';
import { type StepForm, useForm, useFormActions, useFormState } from '@/app/modules/form';
import { useEdition } from '@/shared/edition';
import type { VisaChoice } from '@/shared/domain/applications/fixedVisa';
import type { VisaType } from '@/shared/domain/records/references';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { chooseApplication, chooseVisaType } from './visaChoices';

/** The forms for which the app has already chosen a visa. Whatever the traveller does afterwards, the app doesn't choose again. */
const served = new WeakSet<StepForm>();

/** Chooses a visa for the traveller, unless they have already chosen one. */
function useFirstChoice(choice: VisaChoice | undefined): void {
  const form = useFormActions();
  const isLoading = useFormState((state) => state.isLoading);
  useEffect(() => {
    if (!choice || isLoading || served.has(form)) return;
    served.add(form);
    if (!form.store.getState().values.visaOption) form.preset(choice);
  }, [choice, isLoading, form]);
}

/** Chooses the visa for which the form was opened. */
export function usePreselection(visaTypes: readonly VisaType[]): void {
  const { visa_code } = useForm();
  const edition = useEdition();
  const wanted = visa_code ? visaTypes.find(({ code }) => code === visa_code) : undefined;
  useFirstChoice(wanted && chooseVisaType(wanted, edition));
}

/** Chooses the application from which the traveller opened the declaration, so that nobody pays for a second visa. */
export function useOwnApplication(applications: readonly VisaMovement[]): void {
  const { visaKey } = useForm();
  const edition = useEdition();
  const wanted = visaKey ? applications.find(({ key }) => key === visaKey) : undefined;
  useFirstChoice(wanted && chooseApplication(wanted, edition));
}
