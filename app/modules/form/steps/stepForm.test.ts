/*
 * Drives the form of several steps through its methods, as a page would, and checks the rules of
 * moving, saving and keeping drafts. Each test builds a form with mocked callbacks, presses and
 * types, then reads the store, the calls and the alert on top. Alerts and drafts live outside a
 * form and outlast it: the alerts are cleared before each test, and tests that keep a draft use a
 * key of their own. Opening a second form with the same key shows what the first one left on the
 * device.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { answerAlert, currentAlert } from '@/shared/ui/popups/alerts';
import { forgetPersonalFiles } from '@/services/personalFiles';
import { REQUIRED } from '@/shared/domain/forms/formValues';
import { UnsentFiles } from '@/shared/domain/forms/saveRefusal';
import { createStepForm } from './stepForm';
import type { StepFormOptions } from './stepForm.types';

/**
 * Every field is optional, so that `{}` is a valid new form. Null stands for an answer that was
 * taken back, and a required field that holds it counts as missing.
 */
interface Trip {
  visa?: string | null;
  day?: Date;
  hotel?: string;
  province?: string;
  district?: string | null;
  isCitizen?: boolean;
}

/**
 * The answers decide which step is the last: with `visa: 'free'` it is `trip`, with `'paid'` it is
 * `payment`, and a citizen sees only `trip` unless the visa is `'paid'`. `payment` requires
 * nothing, so it is not refused by itself.
 */
const steps: StepFormOptions<Trip, string>['steps'] = [
  { id: 'visa', required: () => ['visa'], isShown: ({ isCitizen }) => !isCitizen },
  { id: 'trip', required: ({ isCitizen }) => (isCitizen ? ['day'] : ['day', 'hotel']) },
  { id: 'payment', isShown: ({ visa }) => visa === 'paid' },
];

/**
 * Options are spread after the mocks, so a callback given in `options` replaces the mock, and the
 * returned mock then records nothing. With `load` the form stays in its loading state until the
 * test calls `open`.
 */
function openForm(options: Partial<StepFormOptions<Trip, string>> = {}) {
  const calls = { save: vi.fn(async (_values: Trip, _isFinal: boolean): Promise<string | null> => 'saved'), onFinish: vi.fn(), onLeave: vi.fn() };
  const { form, end } = createStepForm<Trip, string>({ steps, ...calls, ...options });
  return { form, end, state: form.store.getState, ...calls };
}

beforeEach(() => {
  // One alert is given at a time, so they are answered until none is left. A leftover would be
  // read by the next test as its own.
  for (let alert = currentAlert(); alert; alert = currentAlert()) answerAlert(alert);
});

test('a step is left once its fields are filled, and only changes are saved', async () => {
  // `refusal` gets the errors and not the values: `visa` is set here when the visa is missing.
  const { form, state, save, onFinish } = openForm({ refusal: ({ visa }) => ({ text: visa ? 'pleaseSelectVisa' : 'Pleasefillallrequiredfields' }) });
  await form.next();
  expect(state()).toMatchObject({ step: 'visa', errors: { visa: REQUIRED }, refusals: 1 });
  expect(currentAlert()?.message).toBe('Please select a visa option');

  form.set('visa', 'free');
  expect(state().errors).toEqual({});
  await form.next();
  // Going back and on again changes nothing, so the second `next` moves without a save and the
  // count stays at one.
  form.back();
  await form.next();
  expect(state().step).toBe('trip');
  expect(save).toHaveBeenCalledTimes(1);

  form.set('day', new Date());
  // A blank text counts as empty, hence the error for `hotel` below.
  form.set('hotel', ' ');
  await form.next();
  expect(state().errors).toEqual({ hotel: REQUIRED });
  form.set('hotel', 'Raffles');
  await form.next();
  // `visa` was stored by the first save, so only the two fields changed since then are named as
  // typed, although the values contain all three. With a free visa, `trip` is the last step, which
  // makes this save final.
  expect(save).toHaveBeenLastCalledWith(expect.objectContaining({ hotel: 'Raffles' }), true, ['day', 'hotel']);
  expect(onFinish).toHaveBeenCalledWith('saved');
});

test('nothing is handed in once an earlier step no longer holds: the form leads back there', async () => {
  let today = new Date(2026, 4, 1);
  // The check reads `today` at each call, so moving the date makes an answer invalid that was
  // accepted before.
  const check = ({ day }: Trip) => (day && day < today ? { day: REQUIRED } : {});
  const { form, state, save } = openForm({ steps: [{ id: 'trip', check }, { id: 'payment' }], initial: { day: today } });
  await form.next();
  expect(state().step).toBe('payment');
  today = new Date(2026, 4, 2);
  // `payment` is the last step, so all shown steps are checked again, and the first refused one
  // opens instead of a save.
  await form.next();
  expect(state()).toMatchObject({ step: 'trip', errors: { day: REQUIRED }, refusals: 1 });
  expect(save).not.toHaveBeenCalled();
});

test('while a step is paused, nobody is told to correct anything', async () => {
  // `visa` is required and empty, so the step would be refused if its errors were looked at before
  // the pause.
  const { form, state, save } = openForm({ steps: [{ id: 'payment', required: () => ['visa'], pause: () => 'payingPaused' }] });
  await form.next();
  expect(currentAlert()?.title).toMatch(/^Paying isn’t possible/);
  expect(state()).toMatchObject({ errors: {}, refusals: 0 });
  expect(save).not.toHaveBeenCalled();
});

test('a confirmation that arrives after the form was left takes nobody elsewhere', async () => {
  const { form, end, save, onFinish } = openForm({ initial: { isCitizen: true, day: new Date() } });
  const confirmed = form.next();
  // `next` has already called `save` by now, since nothing is awaited before it. `end` swaps
  // `onFinish` for an empty function, and the form looks that up only after the save.
  end();
  await confirmed;
  expect(save).toHaveBeenCalledOnce();
  expect(onFinish).not.toHaveBeenCalled();
});

test('the way forward passes over what is answered, and the way back shows it', async () => {
  const { form, state } = openForm({ passesAnswered: 'fromStart', load: async () => ({ visa: 'paid', day: new Date() }) });
  await form.open();
  // The hotel is missing, so `trip` is the first step that still needs something; `visa` is
  // answered and passed over.
  expect(state().step).toBe('trip');
  form.back();
  expect(state().step).toBe('visa');
  form.set('hotel', 'Raffles');
  await form.next();
  // From `visa` no later step is refused any more, so the form goes to the last one.
  expect(state().step).toBe('payment');
  form.turnTo('trip');
  expect(state().step).toBe('trip');
});

test('steps come and go with the answers, and the form never stands on a missing one', async () => {
  const { form, state } = openForm({ initial: { visa: 'paid' } });
  expect(state().shown).toEqual(['visa', 'trip', 'payment']);
  // Both values are written at once. `visa` disappears, and the first shown step at or after its
  // place in the order takes over.
  form.fill({ isCitizen: true, visa: null });
  expect(state()).toMatchObject({ step: 'trip', shown: ['trip'] });
});

test('a second press waits for the first, and what is typed meanwhile is still to be saved', async () => {
  let answer = (_saved: string | null) => {};
  // The server answers for both fields, but only `visa` may be filled: it was change 1, which the
  // save took along, while `hotel` became change 2 during the save.
  const { form, state, save } = openForm({ onSaved: (_saved, _step, fill) => fill({ visa: 'of the server', hotel: 'of the server' }) });
  save.mockImplementation(() => new Promise((resolve) => (answer = resolve)));
  form.set('visa', 'free');
  const pressed = form.next();
  // This returns at once because a save is running; otherwise `save` would be called twice.
  void form.next();
  form.back();
  form.set('hotel', 'Raffles');
  answer('saved');
  await pressed;
  expect(save).toHaveBeenCalledTimes(1);
  expect(state()).toMatchObject({ step: 'trip', isSaving: false, isChanged: true, values: { visa: 'of the server', hotel: 'Raffles' } });
});

test('a failed save is told, and the next press saves again', async () => {
  const { form, state, save } = openForm();
  // The first press is rejected, the second gets null, and the third falls back to the default
  // answer `'saved'`. Rejection and null both count as a failed save, but only the rejection can
  // name the file.
  save.mockRejectedValueOnce(new UnsentFiles([{ key: 'l', downloadUrl: 'blob:l', name: 'letter.pdf' }])).mockResolvedValueOnce(null);
  form.set('visa', 'free');
  for (const presses of [1, 2]) {
    await form.next();
    expect(save).toHaveBeenCalledTimes(presses);
    expect(state()).toMatchObject({ step: 'visa', isSaving: false, isChanged: true });
    expect(currentAlert()).toMatchObject({
      title: 'Failed to save data',
      message: expect.stringContaining(presses === 1 ? 'letter.pdf' : 'connection') as string,
    });
    answerAlert(currentAlert()!);
  }
  await form.next();
  expect(state()).toMatchObject({ step: 'trip', isChanged: false });
});

test('late answers fill what nobody has typed; presets fill what is empty', async () => {
  const { form, state } = openForm({ load: async () => ({ visa: 'stored', hotel: 'stored', province: 'stored' }) });
  expect(state().isLoading).toBe(true);
  // A preset doesn't count as typed, so the loaded province may still replace it. After loading, a
  // preset reaches only `district`, the one field without a value.
  form.preset({ province: 'default' });
  form.set('hotel', 'typed');
  await form.open();
  form.preset({ visa: 'default', district: 'default' });
  expect(state()).toMatchObject({ isLoading: false, values: { visa: 'stored', hotel: 'typed', province: 'stored', district: 'default' } });
});

test('new values replace what was typed, and what is known of them later spares what is typed then, also in the draft', async () => {
  const { form, state } = openForm({ draftKey: 'trip/scanned' });
  form.set('visa', 'typed');
  form.set('hotel', 'typed');
  const fill = form.replace({ visa: null, province: 'scanned' });
  form.set('province', 'typed since');
  // The replacement is change 3 and the province typed after it is change 4, so this answer
  // reaches `visa` and spares `province`. Filled fields stay part of change 3, which lets the next
  // answer overwrite `visa` again.
  fill({ visa: 'known', province: 'known' });
  fill({ visa: 'stored', province: 'stored', district: 'stored' });
  const values = { visa: 'stored', hotel: 'typed', province: 'typed since', district: 'stored' };
  expect(state().values).toEqual(values);
  // The second form reads the draft alone, so filled answers must be kept there along with the
  // typed ones.
  expect(openForm({ draftKey: 'trip/scanned' }).state().values).toEqual(values);
});

test('the last step is saved only after a yes, with what has arrived meanwhile', async () => {
  const confirm = vi.fn(async () => false);
  // With a single step the first press is already the final one, so `confirm` comes into play at
  // once, though only after the errors are checked.
  const { form, save, onFinish, state } = openForm({ steps: steps.slice(0, 1), confirm });
  await form.next();
  expect(confirm).not.toHaveBeenCalled();
  form.set('visa', 'free');
  await form.next();
  expect(save).not.toHaveBeenCalled();
  expect(state()).toMatchObject({ isSaving: false, isChanged: true });

  confirm.mockImplementationOnce(async () => {
    // The values are read after the confirmation, so the hotel is saved too. It isn't among the
    // typed fields, because `fill` doesn't mark a field as changed by the person.
    form.fill({ hotel: 'Raffles' });
    return true;
  });
  await form.next();
  expect(save).toHaveBeenCalledWith({ visa: 'free', hotel: 'Raffles' }, true, ['visa']);
  expect(onFinish).toHaveBeenCalled();
});

test('an answer that is taken back during the confirmation is asked for again', async () => {
  const confirm = vi.fn(async () => false);
  const { form, save, state } = openForm({ initial: { visa: 'paid', day: new Date(), hotel: 'Raffles' }, confirm });
  confirm.mockImplementation(async () => {
    // Without a visa, `payment` is no longer shown and the form falls back to `trip`. After the
    // "no" the shown steps are checked again, which leads on to `visa`, the first one refused.
    form.set('visa', null);
    return false;
  });
  form.turnTo('payment');
  await form.next();
  expect(save).not.toHaveBeenCalled();
  expect(state()).toMatchObject({ step: 'visa', errors: { visa: REQUIRED }, isSaving: false, refusals: 1 });
});

test('a form whose records cannot be read closes', async () => {
  const { form, onLeave } = openForm({ load: () => Promise.reject(new Error('offline')) });
  // `open` doesn't reject; it tells the person and leaves. The form remains in its loading state,
  // in which `next` does nothing, so no save can follow.
  await form.open();
  expect(onLeave).toHaveBeenCalled();
  expect(currentAlert()?.title).toBe('Something went wrong, please try again');
});

test('one change brings others with it', () => {
  const { form, state } = openForm({ follow: (field) => (field === 'province' ? { district: null } : {}) });
  form.set('district', 'Dangkao');
  form.set('province', 'Kampot');
  expect(state().values).toMatchObject({ province: 'Kampot', district: null });
});

test('a form that saves at its end keeps what was typed on all steps until then', async () => {
  const options = { draftKey: 'trip/member', savesAtEnd: true };
  const first = openForm(options);
  first.form.set('visa', 'free');
  await first.form.next();
  expect([first.state().step, first.save.mock.calls.length]).toEqual(['trip', 0]);
  // The draft holds answers but not the step, so the second form begins at `visa` again and needs
  // two presses to reach its save.
  const second = openForm(options);
  expect(second.state().values).toMatchObject({ visa: 'free' });
  second.form.set('day', new Date());
  second.form.set('hotel', 'Raffles');
  await second.form.next();
  await second.form.next();
  // After the final save no field is unsaved, and the draft is left empty.
  expect(openForm(options).state().values).toEqual({});
});

test('what was typed and not saved outlives the form, until it is saved or given up', async () => {
  const draftKey = 'trip/1';
  const day = new Date(2026, 4, 3);
  const first = openForm({ draftKey, asksToLeave: 'always' }).form;
  first.set('visa', 'free');
  await first.next();
  // The visa was saved by `next`, so the draft holds only the day.
  first.set('day', day);

  const second = openForm({ draftKey, asksToLeave: 'always', initial: { visa: 'free' }, load: async () => ({ hotel: 'stored', day: new Date(0) }) });
  // The day from the draft counts as changed and withstands the loaded one, while `hotel`, which
  // nobody typed, is filled from the record.
  await second.form.open();
  expect(second.state()).toMatchObject({ isChanged: true, values: { visa: 'free', hotel: 'stored', day } });

  second.form.back();
  const question = currentAlert()!;
  expect(question.title).toBe('Do you want to exit?');
  answerAlert(question, question.buttons[1]);
  expect(second.onLeave).toHaveBeenCalledWith(true);
  expect(openForm({ draftKey }).state().values).toEqual({});
});

test('the next form of its kind knows nothing of somebody who was given up, also when their save arrives later', async () => {
  let answer = (_saved: string | null) => {};
  const options = { draftKey: 'trip/new', asksToLeave: 'changed' as const };
  const mother = openForm(options);
  mother.form.leave();
  expect(mother.onLeave).toHaveBeenCalledTimes(1);
  mother.save.mockImplementation(() => new Promise((resolve) => (answer = resolve)));
  mother.form.set('visa', 'free');
  const pressed = mother.form.next();
  // Typed during the save, this would still be unsaved when the answer comes, and would be written
  // over the father's draft if the form hadn't been given up.
  mother.form.set('hotel', 'Raffles');
  mother.form.leave();
  answerAlert(currentAlert()!, currentAlert()!.buttons[1]);

  const father = openForm(options);
  expect(father.state()).toMatchObject({ values: {}, isChanged: false });
  father.form.set('hotel', 'Lotus');
  answer('saved');
  await pressed;
  expect(openForm(options).state().values).toEqual({ hotel: 'Lotus' });
  // Restarting drops the draft and counts everything as saved, so leaving asks nothing.
  father.form.restart();
  father.form.leave();
  expect([father.onLeave.mock.calls.length, openForm(options).state().values]).toEqual([1, {}]);
});

test('chosen files come back with the draft, also a member’s; one that could not be kept is asked for again', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  interface Group {
    photo?: object;
    members?: { name: string; photo?: object; letters: object[] }[];
  }
  const [stored, chosen, lost] = ['https://files/a', 'data:;base64,QUJD', 'blob:gone'].map((downloadUrl) => ({ key: downloadUrl, name: 'a.jpg', downloadUrl }));
  const members = [{ name: 'Anna', photo: lost, letters: [stored!, chosen!, lost!] }];
  const options = { steps: [], save: async () => '', onFinish: () => {}, onLeave: () => {}, draftKey: 'group' };
  createStepForm<Group, string>(options).form.set('members', members);

  // Files are kept asynchronously, so a new form is opened on the same draft until the chosen file
  // comes back. Each one is loading although it has no `load`, because files of the draft must be
  // fetched first.
  await vi.waitFor(async () => {
    const { form } = createStepForm<Group, string>(options);
    expect(form.store.getState().isLoading).toBe(true);
    await form.open();
    expect(form.store.getState()).toMatchObject({ isLoading: false, isChanged: true });
    expect(form.store.getState().values).toEqual({ members: [{ name: 'Anna', photo: undefined, letters: [stored, chosen] }] });
  });
  // The draft still names the members, but the content of the chosen file is gone; only the file
  // with an address on the server remains.
  forgetPersonalFiles();
  const { form } = createStepForm<Group, string>(options);
  await form.open();
  expect(form.store.getState().values.members?.[0]?.letters).toEqual([stored]);
});

test('choosing again what is chosen changes nothing else', () => {
  const { form, state } = openForm({ follow: (field) => (field === 'day' ? { hotel: '' } : {}), initial: { day: new Date(2026, 11, 28, 9), hotel: 'Inn' } });
  // Two times on the same day are the same choice, so `follow` isn't asked and the hotel stays.
  // The 29th is another choice and empties it.
  form.set('day', new Date(2026, 11, 28, 12));
  expect(state().values.hotel).toBe('Inn');
  form.set('day', new Date(2026, 11, 29));
  expect(state().values.hotel).toBe('');
});

test('when nothing is missing, the alert says what is wrong', async () => {
  // No error is `REQUIRED` and no `refusal` is given, so the alert shows the text of the check
  // itself.
  const { form } = openForm({ steps: [{ id: 'trip', check: () => ({ hotel: 'The number is invalid' }) }] });
  await form.next();
  expect(currentAlert()?.message).toBe('The number is invalid');
});
