import { useEffect } from 'react';
import { type StepForm, useForm, useFormActions, useFormState } from '@/app/modules/form';
import { useEdition } from '@/shared/edition';
import type { VisaType } from '@/shared/domain/records/references';
import { chooseVisaType } from './visaChoices';

/** The forms that have had theirs: whatever the traveller does afterwards, nothing is chosen for them again. */
const served = new WeakSet<StepForm>();

/** Chooses the visa for which the form was opened, unless one is chosen already. */
export function usePreselection(visaTypes: readonly VisaType[]): void {
  const form = useFormActions();
  const { visa_code } = useForm();
  const edition = useEdition();
  const isLoading = useFormState((state) => state.isLoading);
  const wanted = visa_code ? visaTypes.find(({ code }) => code === visa_code) : undefined;
  useEffect(() => {
    if (!wanted || isLoading || served.has(form)) return;
    served.add(form);
    const { visaOption } = form.store.getState().values;
    if (!visaOption) form.preset(chooseVisaType(wanted, edition));
  }, [wanted, isLoading, form, edition]);
}
