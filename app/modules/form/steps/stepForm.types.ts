import type { StoreApi } from 'zustand/vanilla';
import type { TextKey } from '@/shared/i18n/texts/en';
import type { FormErrors, FormValues } from '@/shared/domain/forms/formValues';

/** What a form knows of a step besides its page. Rules name steps by their id, never by their place. */
export interface StepRules<Values extends object = FormValues> {
  id: string;
  /** The fields without which the step can't be left. */
  required?: (values: Values) => readonly (keyof Values & string)[];
  /** What else is wrong, as texts that say what to do. */
  check?: (values: Values) => FormErrors<Values>;
  /** Whether the step is part of the form; always when left out. */
  isShown?: (values: Values) => boolean;
}

export interface StepFormOptions<Values extends object, Saved> {
  steps: readonly StepRules<Values>[];
  /** What a new form begins with. */
  initial?: Values;
  /** Reads what the form is opened for. When it rejects, the form closes: saved as it is, it would be a second record. */
  load?: () => Promise<Partial<Values>>;
  /** Further fields that a change brings with it; `former` are the values before. */
  follow?: (field: keyof Values, values: Values, former: Values) => Partial<Values>;
  /** Asks the person once more before the last step is saved; "no" leaves the form as it is. */
  confirm?: () => Promise<boolean>;
  /** Stores the values. Null or a rejection says that the server hasn't got them. */
  save: (values: Values, isFinal: boolean) => Promise<Saved | null>;
  /** Only the last step is stored; the others turn at once, and what was typed on them stays a draft on the device. */
  savesAtEnd?: boolean;
  /** Called after every save. `fill` spares what was changed while the save ran. */
  onSaved?: (saved: Saved, step: string, fill: (values: Partial<Values>) => void) => void;
  /** The last step is saved. */
  onFinish: (saved: Saved) => void;
  /** Closes the screen. `isGivenUp` says that the person was asked, and wants to exit. */
  onLeave: (isGivenUp?: boolean) => void;
  /** When the person is asked before they leave the form, which then forgets what they typed and didn't save. */
  asksToLeave?: 'always' | 'changed';
  /** The way forward passes over steps that lack nothing, also where it begins if it says so. The way back shows them. */
  passesAnswered?: 'onward' | 'fromStart';
  /** What to say of some errors in place of the usual words. */
  refusal?: (errors: FormErrors<Values>) => { title?: string; text: TextKey } | undefined;
  /** What the buttons say that lead on from a step. Without a text they save and go on, and confirm the last one. */
  label?: (step: string, isLast: boolean) => TextKey | undefined;
  /** Names this form on the device: what was typed and not saved then outlives the end of the app. */
  draftKey?: string;
}

export interface StepFormState<Values extends object = FormValues> {
  values: Values;
  errors: FormErrors<Values>;
  /** The present step, and all that are part of the form now. */
  step: string;
  shown: readonly string[];
  isLoading: boolean;
  isSaving: boolean;
  /** Something isn't saved yet. */
  isChanged: boolean;
  /** How often a step was found incomplete: each time the page scrolls to its first error. */
  refusals: number;
}

export interface StepForm<Values extends object = FormValues> {
  store: StoreApi<StepFormState<Values>>;
  /** Reads what the form is opened for. */
  open: () => Promise<void>;
  /** The person changes a field. */
  set: <Field extends keyof Values>(field: Field, value: Values[Field]) => void;
  /** Lays an answer over the fields that the person hasn't changed. */
  fill: (values: Partial<Values>) => void;
  /** Puts values in place of what was typed. Gives the function that fills in what becomes known of them later, as `fill` does. */
  replace: (values: Partial<Values>) => (answer: Partial<Values>) => void;
  /** Begins anew, as when the form was opened for the first time. */
  restart: () => void;
  /** Fills fields that are still empty; the next save stores them. */
  preset: (values: Partial<Values>) => void;
  /** Checks the step, saves what has changed and goes on; after the last step the form ends. */
  next: () => Promise<void>;
  back: () => void;
  /** Shows a step again, to change what it says. */
  turnTo: (step: string) => void;
  /** Closes the form, after a question where it has one. */
  leave: () => void;
  /** Closes it at once; what was typed comes back with the form. */
  close: () => void;
  asksToLeave: StepFormOptions<Values, unknown>['asksToLeave'];
  draftKey: StepFormOptions<Values, unknown>['draftKey'];
  label: NonNullable<StepFormOptions<Values, unknown>['label']>;
}
