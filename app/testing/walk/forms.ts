import { arrivalSteps } from '@/app/modules/declaration_form/state/steps';
import { createArrivalSaver } from '@/app/modules/declaration_form/state/arrivalSaver';
import { createStepForm } from '@/app/modules/form/steps/stepForm';
import { fillTraveller } from '@/app/modules/form/steps/useTravellerChanges';
import type { StepForm, StepFormOptions, StepRules } from '@/app/modules/form/steps/stepForm.types';
import { paymentAmounts } from '@/app/modules/form_pages/visa/paymentAmounts';
import { offerOwnVisas } from '@/app/modules/form_pages/visa/counterExchange';
import { withCurrentVisa } from '@/app/modules/form_pages/visa/visaChoices';
import { askAgainForVisas, firstApplicationCheck } from '@/app/modules/form_pages/visa/appliedElsewhere';
import { hasVisa } from '@/app/modules/form_pages/visa/ownVisas';
import { fetchVisaType } from '@/app/modules/visa/visaTypes';
import { followGroup } from '@/app/modules/group_declaration/state/followGroup';
import { createGroupSaver } from '@/app/modules/group_declaration/state/groupSaver';
import { groupArrivalSteps, memberArrivalSteps } from '@/app/modules/group_declaration/state/steps';
import { followStay, warnIfPassportExpired } from '@/app/modules/required_fields';
import { mergeTyped, putMember } from '@/app/modules/group_members/memberList';
import { sharedDeclaration, sharedVisa } from '@/app/modules/group_members/sharedAnswers';
import { memberNow } from '@/app/modules/group_members/useMemberChanges';
import { openCheckout } from '@/app/modules/payment/openCheckout';
import { followVisa, groupVisaSteps, memberVisaSteps, visaSteps } from '@/app/modules/visa_form/state/steps';
import { headerKeyOf } from '@/app/modules/saved_forms/begun';
import { createVisaSaver } from '@/app/modules/visa_form/state/visaSaver';
import { isCounterDevice, isCountersForm } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { today, todayKey } from '@/services/today';
import type { VisaRecordSet } from '@/shared/domain/applications/visaBuild';
import type { ArrivalMovementSet } from '@/shared/domain/declarations/arrivalBuild';
import { followArrival } from '@/shared/domain/forms/dependentAnswers';
import { SOCIAL_OPTIONS, YES_NO_DECLARATION_DATA_OBJ } from '@/shared/domain/forms/formChoices';
import { type FormValues, type GroupMember, isMissing } from '@/shared/domain/forms/formValues';
import { withProfile } from '@/shared/domain/saves/reopenedForms';
import { findMember, followsProfile, isMemberHandedIn, memberToArrivalMovement, memberToVisaMovement } from '@/shared/domain/groups/groupMembers';
import type { Profile, TravellerDetail } from '@/shared/domain/records/traveller';
import type { FormRows, SavedForm } from '@/shared/domain/saves/formSave';
import { initialVisaForm, isCitizen } from '@/shared/domain/travellers/travellerShapes';
import { PAYMENT_OPTIONS } from '@/shared/domain/visas/paymentOptions';
import { getEdition } from '@/shared/edition';
import type { ApplyArrivalParams, GroupArrivalParams } from '@/shared/routeParameters/declarations';
import type { ApplyVisaParams, CheckoutParams } from '@/shared/routeParameters/visas';
import { answerAlert, currentAlert } from '@/shared/ui/popups/alerts';
import { toDateKey } from '@/shared/utilities/dates';
import { withoutNulls } from '@/shared/utilities/fields';
import { profilesOf } from '@/storage/membersNow';
import { readProfile } from '@/storage/readProfile';

/** The forms as travellers use them, but without pages: the steps, rules and savers are those of the app. */

export interface OpenForm extends StepForm {
  /** Whether this is the form of a declaration. Otherwise it is that of a visa application. */
  isDeclaration: boolean;
  steps: readonly StepRules[];
  /** The form of each member. Undefined for a traveller who is alone. */
  ofMember?: MemberForm;
  /** The stored records of the form. */
  rows: () => FormRows;
  /** Whether the traveller has left the form or completed its last page. */
  isClosed: boolean;
  /** The header of the records that were confirmed. */
  confirmedKey?: string;
  /** The checkout that followed the last page, with the amount that the form had shown. */
  checkout?: CheckoutParams & { named: number };
  /** Updates passports and prices that have changed elsewhere while the form is open. */
  refresh: () => Promise<void>;
  /** Asks whether visas that the travellers have by now replace those of the counter. */
  offerVisas: () => Promise<void>;
  /** Whoever was told that they have a visa wants another one all the same. */
  isInsisting: boolean;
}

interface MemberForm {
  steps: readonly StepRules[];
  toMember: typeof memberToArrivalMovement;
}

interface Saver<Saved> {
  load: () => Promise<FormValues>;
  save: StepFormOptions<FormValues, Saved>['save'];
  rows: () => FormRows;
  mergeTyped: () => Parameters<typeof mergeTyped>[2];
  /** Nothing of the travellers changes any more. */
  isHandedIn: () => boolean;
  draftKey?: string;
}

type Options<Saved> = Pick<OpenForm, 'isDeclaration' | 'steps' | 'ofMember'> &
  Pick<StepFormOptions<FormValues, Saved>, 'follow' | 'asksToLeave'> & {
    profileKey?: string | null;
    /** The traveller's row whose bill the checkout shows. */
    payerOf: (saved: Saved) => Parameters<typeof openCheckout>[2];
  };

async function open<Saved extends SavedForm>(saver: Saver<Saved>, options: Options<Saved>): Promise<OpenForm> {
  const { isDeclaration, steps, ofMember, profileKey, follow, asksToLeave, payerOf } = options;
  const edition = getEdition();
  let stored: FormValues = {};

  const { form }: { form: StepForm } = createStepForm<FormValues, Saved>({
    steps,
    follow,
    asksToLeave,
    draftKey: saver.draftKey,
    save: saver.save,
    savesAtEnd: isDeclaration && !ofMember && isCounterDevice(),
    async load() {
      stored = await saver.load();
      if (!ofMember && !saver.isHandedIn() && warnIfPassportExpired(stored)) opened.isClosed = true;
      mergeTyped(form, stored, saver.mergeTyped());
      if (ofMember || (isDeclaration && !saver.isHandedIn())) await askAgainForVisas(form, stored, saver.rows());
      return stored;
    },
    confirm: async (): Promise<boolean> => (!ofMember && saver.isHandedIn()) || opened.isInsisting || firstApplicationCheck(form, saver.rows)(),
    onSaved(saved, _step, fill) {
      fill(saved.values);
    },
    onFinish(saved) {
      opened.isClosed = true;
      opened.confirmedKey = headerKeyOf(saved);
      const { shown, values } = form.store.getState();
      const situation = { edition, config: useAuthStore.getState().config, isCounter: isCountersForm(values), payment_option: values.payment_option };
      const named = paymentAmounts(values, situation).total;
      const dispatch = (route: unknown) => {
        opened.checkout = { ...(route as { payload: { params: CheckoutParams } }).payload.params, named };
      };
      if (shown.includes('payment')) openCheckout({ dispatch }, saved.invoiceMovement, payerOf(saved));
    },
    onLeave() {
      opened.isClosed = true;
    },
  });

  async function refresh() {
    if (profileKey && !saver.isHandedIn()) fillTraveller(form, (await readProfile(profileKey)) as Profile, edition);
    const visaTypes = await fetchVisaType();
    const { values } = form.store.getState();
    const offers = { form: isDeclaration ? 'declaration' : 'application', edition, config: useAuthStore.getState().config } as const;
    if (values.members) {
      const profiles = await profilesOf(values.members);
      const present = values.members.map((member) => withCurrentVisa(memberNow(member, profiles, saver.isHandedIn(), edition), visaTypes, offers));
      if (present.some((member, place) => member !== values.members?.[place])) form.set('members', present);
    } else if (!saver.isHandedIn()) {
      const { visaOption, visaType } = withCurrentVisa(values, visaTypes, offers);
      if (visaOption !== values.visaOption) form.set('visaOption', visaOption);
      if (visaType !== values.visaType) form.set('visaType', visaType);
    }
  }

  async function offerVisas() {
    if (isDeclaration && saver.isHandedIn()) await offerOwnVisas(form, stored, saver.rows(), () => !opened.isClosed);
  }

  const opened: OpenForm = { ...form, isDeclaration, steps, ofMember, rows: saver.rows, isClosed: false, refresh, offerVisas, isInsisting: false };
  await form.open();
  if (!opened.isClosed) await refresh();
  return opened;
}

export function openDeclaration(params: ApplyArrivalParams): Promise<OpenForm> {
  const form = createArrivalSaver(params);
  const saver = { ...form, isHandedIn: form.isLocked };
  const edition = getEdition();
  return open<ArrivalMovementSet>(saver, {
    isDeclaration: true,
    steps: arrivalSteps(edition, saver.plan),
    follow: (field, values, former) => ({ ...followArrival(field, values, former), ...(field === 'visaType' && followStay(values)) }),
    asksToLeave: edition === 'global' ? 'always' : undefined,
    profileKey: params.selectedProfileKey,
    payerOf: ({ visaDetail }) => visaDetail,
  });
}

export const openGroup = (params: GroupArrivalParams): Promise<OpenForm> =>
  open<ArrivalMovementSet>(createGroupSaver(params), {
    isDeclaration: true,
    steps: groupArrivalSteps(getEdition()),
    ofMember: { steps: memberArrivalSteps, toMember: memberToArrivalMovement },
    follow: followGroup,
    asksToLeave: 'changed',
    payerOf: ({ memberDetails, invoiceMovement }) => memberDetails?.find(({ visa_member }) => visa_member?.invoice_id === invoiceMovement?.key)?.visa_member,
  });

export async function openApplication(params: ApplyVisaParams, isGroup: boolean): Promise<OpenForm> {
  const saver = createVisaSaver(params, isGroup);
  const opened = await open<VisaRecordSet>(
    { ...saver, load: () => saver.load(() => {}) },
    {
      isDeclaration: false,
      steps: isGroup ? groupVisaSteps : visaSteps(getEdition()),
      ofMember: isGroup ? { steps: memberVisaSteps, toMember: memberToVisaMovement } : undefined,
      follow: followVisa,
      asksToLeave: isGroup && !params.visaHeaderKey ? 'changed' : undefined,
      profileKey: isGroup ? null : params.selectedProfileKey,
      payerOf: ({ visaDetail, memberDetails, invoiceMovement }) => visaDetail ?? memberDetails?.find(({ invoice_id }) => invoice_id === invoiceMovement?.key),
    },
  );
  // The application is shown instead.
  if (saver.isHandedIn()) opened.isClosed = true;
  return opened;
}

/** The day in this number of days. */
export const inDays = (count: number) => new Date(today().getTime() + count * 86_400_000);
const letter = { key: 'letter', name: 'letter.pdf', downloadUrl: 'https://example.com/letter.pdf' };
const { NO } = YES_NO_DECLARATION_DATA_OBJ;

/** The travellers' answers to all questions. */
const answers = (): FormValues => ({
  groupName: 'Family',
  dateOfArrival: inDays(2),
  intendedDateOfEntry: inDays(2),
  dateDoreduruDeparture: inDays(6),
  portOfEntry: { key: 'PNH', code: 'PNH', name_en: 'Phnom Penh International Airport' },
  travelPurposeOption: { key: 'holiday', name_en: 'Holiday', order: 1 },
  flightNumber: 'AF172',
  hotelName: 'Riverside',
  hotelNumber: '023456789',
  province: { key: '12', en_name: 'Phnom Penh' },
  lastCity: { key: 'THA', alpha_3_code: 'THA', en_short_name: 'Thailand' },
  nextCity: { key: 'THA', alpha_3_code: 'THA', en_short_name: 'Thailand' },
  socialOption: SOCIAL_OPTIONS.WHATSAPP,
  declarationAnswers: [{ questionKey: 'fever', answer: NO }],
  confirmDeclaration: true,
  overLimitMoney: NO,
  haveGoodToDeclare: NO,
  refOtherDocumentsFiles: [letter],
  exist_visa_no: 'V1234567',
  exist_visa_issue_date: inDays(-30),
  exist_visa_expire_date: inDays(300),
  exist_visa_file: letter,
  isConfirmed: true,
  payment_option: PAYMENT_OPTIONS.CARD,
});

/** Reads the messages of the app, and closes them with their first button. The last one agrees. */
function readAlerts(button = 0): string {
  const texts: (string | undefined)[] = [];
  for (let alert = currentAlert(); alert; alert = currentAlert()) {
    texts.push(alert.title, alert.message);
    answerAlert(alert, alert.buttons.at(button));
  }
  return texts.filter(Boolean).join(': ');
}

/** Answers the required questions of these steps. */
function answer({ store, set }: StepForm, steps: readonly StepRules[]): void {
  const given = answers();
  for (const { required } of steps) {
    for (const field of required?.(store.getState().values) ?? []) {
      if (isMissing(store.getState().values[field]) && given[field] != null) set(field, given[field] as never);
    }
  }
}

/** Whoever left a form open until its day had passed travels on another. */
function chooseDay(open: OpenForm): void {
  const { dateOfArrival, intendedDateOfEntry } = open.store.getState().values;
  const day = toDateKey(open.isDeclaration ? dateOfArrival : intendedDateOfEntry);
  if (day && day < todayKey()) travelIn(2, open);
}

/** Fills in the page and presses the button that continues. Returns the messages that the app showed. */
export async function savePage(open: OpenForm): Promise<string> {
  await open.refresh();
  chooseDay(open);
  const { step } = open.store.getState();
  answer(
    open,
    open.steps.filter(({ id }) => id === step),
  );
  await open.next();
  return readAlerts();
}

/** Fills in all remaining pages, up to the end. Returns the messages that the app showed. */
export async function confirm(open: OpenForm): Promise<string> {
  chooseDay(open);
  let refusal = '';
  // Some messages only ask the person to check the form again. After them the form continues.
  for (let presses = 0; presses < 2 * open.steps.length && !open.isClosed; presses += 1) {
    await open.refresh();
    answer(open, open.steps);
    await open.next();
    refusal = readAlerts();
  }
  return open.isClosed ? '' : refusal;
}

/** Says "Yes" if the app offers to use other visas than those of the counter. Returns the question. */
export async function takeOfferedVisas(open: OpenForm): Promise<string> {
  await open.offerVisas();
  return readAlerts(-1);
}

/** The pages that ask for the day of the journey. Where an application has none of its own for that, the first page asks. */
const DAY_PAGES = ['trip', 'period', 'stay'];

/** Answers on which day the journey begins: in this number of days. */
export function travelIn(days: number, { isDeclaration, set, steps, turnTo }: OpenForm): void {
  turnTo((steps.find(({ id }) => DAY_PAGES.includes(id)) ?? steps[0]!).id);
  set(isDeclaration ? 'dateOfArrival' : 'intendedDateOfEntry', inDays(days));
}

export function leave(opened: OpenForm): void {
  opened.leave();
  const question = currentAlert();
  if (question) answerAlert(question, question.buttons.at(-1));
}

/** The first answers of a new member, as the app copies them from the others. */
async function sharedAnswers(companions: readonly GroupMember[], traveller: TravellerDetail): Promise<FormValues> {
  const visa = sharedVisa(companions, traveller);
  return { ...sharedDeclaration(companions), ...(!(visa.visaOption && (await hasVisa(traveller))) && visa) };
}

/** Fills in the form of a member. `chosen` are the answers that it gets if it asks for them. False if the form doesn't ask. */
export async function answerAsMember({ store, set, ofMember }: OpenForm, profileKey: string, chosen: FormValues): Promise<boolean> {
  const edition = getEdition();
  const members = () => store.getState().values.members ?? [];
  const former = findMember(members(), { profile_key: profileKey });
  const { steps, toMember } = ofMember!;
  let isDone = false;
  const { form } = createStepForm<FormValues, GroupMember>({
    steps,
    async load() {
      const profile = !former || followsProfile(former, isMemberHandedIn(former)) ? await readProfile(profileKey) : null;
      const answers = former ? withoutNulls(former) : await sharedAnswers(members(), initialVisaForm(profile, edition));
      const values = withProfile(answers, profile, edition);
      return { ...values, isKhmerCitizen: isCitizen(values), isConfirmed: former !== undefined && former.isConfirmed !== false };
    },
    save: async (values, _isFinal, typed) => ({ ...toMember(values, edition), typed: [...(former?.typed ?? []), ...typed] }),
    savesAtEnd: true,
    passesAnswered: former ? 'onward' : 'fromStart',
    onFinish(member) {
      isDone = true;
      set('members', putMember(members(), member));
    },
    onLeave() {},
  });
  await form.open();
  const { shown, step } = form.store.getState();
  if (!shown.includes('visa')) return false;
  // The form of a new member opens behind the pages that it has answers for.
  if (former || step === 'visa') for (const [field, value] of Object.entries(chosen)) form.set(field as 'visaOption', value as never);
  answer(form, steps);
  for (let press = 0; press < steps.length && !isDone; press += 1) await form.next();
  readAlerts();
  return isDone;
}
