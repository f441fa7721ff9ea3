import { createStore } from 'zustand/vanilla';
import { logFailure } from '@/platform/logFailure';
import { sayFailed } from '@/services/session/ended';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { type FormErrors, isMissing, isSameChoice, REQUIRED } from '@/shared/domain/forms/formValues';
import { SaveRefusal } from '@/shared/domain/forms/saveRefusal';
import { holdsUnsent, openUnsent, dropDraft, keepDraft, readDraft } from '@/app/modules/saved_forms';
import type { StepForm, StepFormOptions, StepFormState, StepRules } from './stepForm.types';

/** If fields are empty, asks for them. Otherwise lists what is wrong with the others. */
function whatIsWrong(errors: object): string {
  const reasons = new Set(Object.values(errors));
  return reasons.has(REQUIRED) ? strings('Pleasefillallrequiredfields') : [...reasons].join('\n');
}

/** The errors that keep a step from being left. */
export function findErrors<Values extends object>(rules: StepRules<Values> | undefined, values: Values): FormErrors<Values> {
  const missing = (rules?.required?.(values) ?? []).filter((field) => isMissing(values[field]));
  return { ...rules?.check?.(values), ...(Object.fromEntries(missing.map((field) => [field, REQUIRED])) as FormErrors<Values>) };
}

/**
 * The state of a form of several steps, and the rules for moving between them. `update` replaces the options, but the steps, the first values and the
 * draft stay the same.
 */
export function createStepForm<Values extends object, Saved>(
  given: StepFormOptions<Values, Saved>,
): { form: StepForm<Values>; update: (options: StepFormOptions<Values, Saved>) => void; end: () => void } {
  type Field = keyof Values;
  type Part = Partial<Values>;
  const { steps, initial, load, draftKey } = given;
  let options = given;
  const order = steps.map(({ id }) => id);
  const shownFor = (values: Values) => steps.filter(({ isShown }) => isShown?.(values) ?? true).map(({ id }) => id);

  /** Each change gets a number. Each field remembers the number of its last change, the form the number of the last saved change. */
  let count = 0;
  let savedCount = 0;
  const lastChange = new Map<Field, number>();
  /** The person gave the form up. A save that is still running must not leave a draft, since the next form would open with it. */
  let isGivenUp = false;

  const draft = (draftKey ? readDraft(draftKey) : {}) as Part;
  const first = { ...initial, ...draft } as Values;
  const store = createStore<StepFormState<Values>>(() => ({
    values: first,
    errors: {},
    step: shownFor(first)[0] ?? '',
    shown: shownFor(first),
    isLoading: Boolean(load) || holdsUnsent(draft),
    isSaving: false,
    isChanged: false,
    refusals: 0,
  }));
  const { getState, setState } = store;

  function write(changes: Part) {
    const state = getState();
    const values = { ...state.values, ...changes };
    const shown = shownFor(values);
    // One answer can make another field unnecessary: whoever has a visa isn't asked for its kind. Then the error of that field disappears.
    const wrong = Object.entries(state.errors);
    const asked = wrong.length > 0 ? errorsOf(state.step, values) : {};
    const stillWrong = wrong.filter(([field]) => field in asked && (!(field in changes) || isMissing(values[field as Field])));
    setState({
      values,
      errors: Object.fromEntries(stillWrong) as FormErrors<Values>,
      shown: shown.join() === state.shown.join() ? state.shown : shown,
      // If the present step is no longer part of the form, the next step that still is takes its place.
      step: shown.find((id) => order.indexOf(id) >= order.indexOf(state.step)) ?? shown.at(-1) ?? '',
      isChanged: count > savedCount,
    });
  }

  function change(changes: Part) {
    count += 1;
    for (const field of Object.keys(changes)) lastChange.set(field as Field, count);
    write(changes);
    keepUnsaved();
  }

  const unsavedFields = () => [...lastChange].flatMap(([field, at]) => (at > savedCount ? field : []));

  function keepUnsaved() {
    const { values } = getState();
    if (draftKey && !isGivenUp) keepDraft(draftKey, Object.fromEntries(unsavedFields().map((field) => [field, values[field]])));
  }

  const unlessChangedSince = (moment: number, answer: Part) =>
    Object.fromEntries(Object.entries(answer).filter(([field]) => (lastChange.get(field as Field) ?? 0) <= moment)) as Part;
  const fillUnlessChangedSince = (moment: number) => (answer: Part) => write(unlessChangedSince(moment, answer));

  const rulesOf = (step: string) => steps.find(({ id }) => id === step);
  const errorsOf = (step: string, values = getState().values): FormErrors<Values> => findErrors(rulesOf(step), values);

  const isRefused = (step: string): boolean => Object.keys(errorsOf(step)).length > 0;

  /** The step to which the form continues, among the given steps. */
  const ahead = (further: readonly string[]): string | undefined => (options.passesAnswered ? (further.find(isRefused) ?? further.at(-1)) : further[0]);

  /** Whether an answer that this step refuses waits to be saved. Somebody may have gone back from the step, and each save takes all answers along. */
  const holdsRefused = (step: string): boolean => !options.savesAtEnd && unsavedFields().some((field) => (errorsOf(step)[field] ?? REQUIRED) !== REQUIRED);

  /** Returns null when the save has failed. The person has been told by then. */
  async function save(values: Values, isFinal: boolean): Promise<Saved | null> {
    let refusal: SaveRefusal | undefined;
    try {
      const saved = await options.save(values, isFinal, unsavedFields());
      if (saved !== null) return saved;
    } catch (error) {
      logFailure('A form could not be saved', error);
      if (error instanceof SaveRefusal) refusal = error;
    }
    // Some files may have been uploaded: the draft keeps them as uploaded.
    change((refusal?.changes(getState().values) ?? {}) as Part);
    setState({ isSaving: false });
    sayFailed(strings('failedToSave'), refusal?.message);
    return null;
  }

  /** Opens a step and shows its errors. */
  function refuse(step: string, errors: FormErrors<Values>) {
    setState(({ refusals }) => ({ errors, refusals: refusals + 1, step }));
  }

  async function next() {
    const state = getState();
    const { step } = state;
    if (state.isSaving || state.isLoading) return;
    const pause = rulesOf(step)?.pause?.(state.values);
    if (pause) return void showAlert(strings(pause));
    const isFinal = step === state.shown.at(-1);
    // All steps are checked again before the form is handed in, since days may have passed since an earlier step was filled in.
    const wrong = isFinal ? (state.shown.find(isRefused) ?? step) : isRefused(step) ? step : (state.shown.find(holdsRefused) ?? step);
    const errors = errorsOf(wrong);
    if (Object.keys(errors).length > 0) {
      refuse(wrong, errors);
      const refusal = options.refusal?.(errors);
      showAlert(refusal?.title ?? strings('accessDenied'), refusal ? strings(refusal.text) : whatIsWrong(errors));
      return;
    }

    if (isFinal || (state.isChanged && !options.savesAtEnd)) {
      setState({ errors, isSaving: true });
      if (isFinal && options.confirm && !(await options.confirm())) {
        setState({ isSaving: false });
        const unanswered = getState().shown.find(isRefused);
        if (unanswered) refuse(unanswered, errorsOf(unanswered));
        return;
      }
      const moment = count;
      const saved = await save(getState().values, isFinal);
      if (saved === null) return;
      savedCount = moment;
      options.onSaved?.(saved, step, fillUnlessChangedSince(moment));
      setState({ isSaving: false, isChanged: count > savedCount });
      keepUnsaved();
      if (isFinal) return options.onFinish(saved);
    }
    const { shown } = getState();
    setState({ errors: {}, step: ahead(shown.slice(shown.indexOf(step) + 1)) ?? step });
  }

  function giveUp() {
    isGivenUp = true;
    if (draftKey) dropDraft(draftKey);
  }

  function leave() {
    const { asksToLeave, onLeave } = options;
    if (!asksToLeave || (asksToLeave === 'changed' && unsavedFields().length === 0)) return onLeave();
    const exit = () => {
      giveUp();
      onLeave(true);
    };
    showAlert(strings('existForm?'), strings('existFormNote'), [
      { text: strings('cancel'), style: 'cancel' },
      { text: strings('exit'), style: 'destructive', onPress: exit },
    ]);
  }

  if (Object.keys(draft).length > 0) change(draft);

  const form: StepForm<Values> = {
    store,
    async open() {
      if (!getState().isLoading) return;
      try {
        // Unsent answers are filled in first: members, for instance, are then joined with those that are loaded.
        if (holdsUnsent(draft)) fillUnlessChangedSince(count)((await openUnsent(draft)) as Part);
        if (load) fillUnlessChangedSince(0)(await load());
        const { shown, step } = getState();
        setState({ isLoading: false, step: (options.passesAnswered === 'fromStart' ? ahead(shown) : shown[0]) ?? step });
      } catch (error) {
        logFailure('A form could not be opened', error);
        sayFailed(strings('Somethingwentwrongpleasetryagain'));
        options.onLeave();
      }
    },
    set(field, value) {
      const { values } = getState();
      const changes = { [field]: value } as unknown as Part;
      const others = isSameChoice(values[field], value) ? {} : options.follow?.(field, { ...values, ...changes }, values);
      change({ ...changes, ...others });
    },
    fill: fillUnlessChangedSince(0),
    replace(values) {
      change(values);
      const moment = count;
      return (answer) => {
        const untouched = unlessChangedSince(moment, answer);
        // The answer belongs to the values that were replaced. It counts as part of that change, so that the draft holds both.
        for (const field of Object.keys(untouched)) lastChange.set(field as Field, moment);
        write(untouched);
        keepUnsaved();
      };
    },
    restart() {
      if (draftKey) dropDraft(draftKey);
      lastChange.clear();
      savedCount = count;
      const values = { ...initial } as Values;
      setState({ values, errors: {}, step: shownFor(values)[0] ?? '', shown: shownFor(values), isChanged: false });
    },
    preset(values) {
      const empty = Object.entries(values).filter(([field]) => isMissing(getState().values[field as Field]));
      if (empty.length === 0) return;
      count += 1;
      write(Object.fromEntries(empty) as Part);
    },
    next,
    back() {
      const { isSaving, shown, step } = getState();
      const previous = shown[shown.indexOf(step) - 1];
      if (!previous) {
        if (options.asksToLeave) leave();
      } else if (!isSaving) setState({ errors: {}, step: previous });
    },
    turnTo(step) {
      if (!getState().isSaving) setState({ errors: {}, step });
    },
    leave,
    close: () => options.onLeave(),
    asksToLeave: given.asksToLeave,
    draftKey,
    label: (step, isLast) => options.label?.(step, isLast),
  };
  const update = (changed: StepFormOptions<Values, Saved>) => {
    options = changed;
  };
  /** The screen has closed, so a save that is still running must not open anything. */
  const end = () => update({ ...options, onFinish: () => {}, onLeave: () => {} });
  return { form, update, end };
}
