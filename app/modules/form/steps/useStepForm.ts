import { type ComponentType, createContext, useContext, useEffect, useLayoutEffect, useState } from 'react';
import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';
import { holdEdition } from '@/shared/edition';
import type { FormValues } from '@/shared/domain/forms/formValues';
import type { TextKey } from '@/shared/i18n/texts/en';
import { createStepForm } from './stepForm';
import type { StepForm, StepFormOptions, StepFormState, StepRules } from './stepForm.types';

export interface Step<Values extends object = FormValues> extends StepRules<Values> {
  /** The content of the step. It reads and changes the form with the hooks below. */
  page: ComponentType;
  /** Shown at the head of the form in place of the form's title. */
  title?: TextKey;
}

/** A form of several steps. Hand it to `StepFormScreen`, which draws it. */
export function useStepForm<Saved, Values extends object = FormValues>(options: StepFormOptions<Values, Saved>): StepForm<Values> {
  const [{ form, update, end }] = useState(() => createStepForm(options));
  useLayoutEffect(() => update(options));
  // A change of edition would draw the whole app anew and interrupt a save that is running.
  useEffect(holdEdition, []);
  useEffect(() => {
    void form.open();
    return end;
  }, [form, end]);
  return form;
}

export const StepFormContext = createContext<StepForm | null>(null);

/** The functions that change the form around the component. */
export function useFormActions(): StepForm {
  const form = useContext(StepFormContext);
  if (!form) throw new Error('This component belongs into the page of a form');
  return form;
}

/** A part of the form's state. The component is drawn again only when that part changes. */
export const useFormState = <Part>(select: (state: StepFormState) => Part): Part => useStore(useFormActions().store, select);

/** Some of the form's values. */
export const useFormValues = <Field extends keyof FormValues>(...fields: readonly Field[]): Pick<FormValues, Field> =>
  useFormState(useShallow(({ values }) => Object.fromEntries(fields.map((field) => [field, values[field]])) as Pick<FormValues, Field>));
