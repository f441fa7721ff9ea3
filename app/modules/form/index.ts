// What every form stands on: its steps, its fields, the pickers of its lists, and the sections that forms share.
export { type FormErrors, type FormValues, isMissing, REQUIRED } from './formValues';
export { type FormContext, FormProvider, useForm } from './FormProvider';
export type { StepForm, StepFormOptions, StepFormState, StepRules } from './steps/stepForm.types';
export { type Step, useFormActions, useFormState, useFormValues, useStepForm } from './steps/useStepForm';
