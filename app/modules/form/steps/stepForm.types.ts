import type { StoreApi } from 'zustand/vanilla';
import type { TextKey } from '@/shared/i18n/texts/en';
import type { FormErrors, FormValues } from '@/shared/domain/forms/formValues';

/** What a form knows about a step besides its page. Rules refer to steps by their id, never by their position. */
export interface StepRules<Values extends object = FormValues> {
  id: string;
  /** The fields without which the step can't be left. */
  required?: (values: Values) => readonly (keyof Values & string)[];
  /** Other errors, as texts that say what to do. */
  check?: (values: Values) => FormErrors<Values>;
  /** What keeps everybody from leaving the step at present, whatever they answer. */
  pause?: (values: Values) => TextKey | undefined;
  /** Whether the step is part of the form; always when left out. */
  isShown?: (values: Values) => boolean;
}

export interface StepFormOptions<Values extends object, Saved> {
  steps: readonly StepRules<Values>[];
  /** The first values of a new form. */
  initial?: Values;
  /** Loads the record for which the form was opened. When that fails, the form closes, since saving it would create a second record. */
  load?: () => Promise<Partial<Values>>;
  /** Other fields that change together with a field. `former` are the values before the change. */
  follow?: (field: keyof Values, values: Values, former: Values) => Partial<Values>;
  /**
   * Asks the person, or the server, for a yes before the last step is saved. After "no" the person stays in the form. If an answer is missing by then,
   * its step opens.
   */
  confirm?: () => Promise<boolean>;
  /** Stores the values. `typed` are the fields that the person has changed since the last save. Null or a rejection means that the server doesn't have them. */
  save: (values: Values, isFinal: boolean, typed: readonly (keyof Values)[]) => Promise<Saved | null>;
  /** Whether only the last step is saved on the server. The answers of earlier steps stay in the draft on the device. */
  savesAtEnd?: boolean;
  /** Called after every save. `fill` changes only fields that the person hasn't changed during the save. */
  onSaved?: (saved: Saved, step: string, fill: (values: Partial<Values>) => void) => void;
  /** Called when the last step has been saved. */
  onFinish: (saved: Saved) => void;
  /** Closes the screen. `isGivenUp` says that the person was asked and chose to give the form up. */
  onLeave: (isGivenUp?: boolean) => void;
  /** When to ask the person before they leave the form. If they leave, the form forgets everything that wasn't saved. */
  asksToLeave?: 'always' | 'changed';
  /** Whether the form skips steps that need no answer when it moves forward. 'fromStart' also skips them when the form opens. Going back shows all steps. */
  passesAnswered?: 'onward' | 'fromStart';
  /** Replaces the usual message for some errors. */
  refusal?: (errors: FormErrors<Values>) => { title?: string; text: TextKey } | undefined;
  /** The label of the button that continues from a step. Without a label the button says that it saves and continues, or confirms on the last step. */
  label?: (step: string, isLast: boolean) => TextKey | undefined;
  /** The name of the form's draft on the device. With a name, unsaved answers are still there after the app was closed. */
  draftKey?: string;
}

export interface StepFormState<Values extends object = FormValues> {
  values: Values;
  errors: FormErrors<Values>;
  /** The present step, and all steps that are part of the form now. */
  step: string;
  shown: readonly string[];
  isLoading: boolean;
  isSaving: boolean;
  /** Whether there are unsaved changes. */
  isChanged: boolean;
  /** How often a step was refused because of errors. Each time the page scrolls to the first error. */
  refusals: number;
}

export interface StepForm<Values extends object = FormValues> {
  store: StoreApi<StepFormState<Values>>;
  /** Loads the record for which the form was opened. */
  open: () => Promise<void>;
  /** Called when the person changes a field. */
  set: <Field extends keyof Values>(field: Field, value: Values[Field]) => void;
  /** Fills in an answer of the server, except for fields that the person has changed. */
  fill: (values: Partial<Values>) => void;
  /** Replaces typed values. Returns a function that later fills in more about the new values, as `fill` does. */
  replace: (values: Partial<Values>) => (answer: Partial<Values>) => void;
  /** Resets the form to its state when it was first opened. */
  restart: () => void;
  /** Fills fields that are still empty; the next save stores them. */
  preset: (values: Partial<Values>) => void;
  /** Checks the step, saves the changes and shows the next step. After the last step the form ends. */
  next: () => Promise<void>;
  back: () => void;
  /** Returns to a step, so that the person can change its answers. */
  turnTo: (step: string) => void;
  /** Closes the form. Asks first, if the form is set to do so. */
  leave: () => void;
  /** Closes the form without asking. The draft keeps the typed answers for the next time. */
  close: () => void;
  asksToLeave: StepFormOptions<Values, unknown>['asksToLeave'];
  draftKey: StepFormOptions<Values, unknown>['draftKey'];
  label: NonNullable<StepFormOptions<Values, unknown>['label']>;
}
