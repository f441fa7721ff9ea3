import { chooseApplication, chooseHeldVisa, chooseOption, chooseVisaType, offersCounter, visaOffers } from '@/app/modules/form_pages/visa/visaChoices';
import { fetchServingVisas, journeyDay } from '@/app/modules/form_pages/visa/ownVisas';
import { fetchVisaExceptions } from '@/app/modules/form_pages/visa/visaReads';
import { takeOut } from '@/app/modules/group_members/memberList';
import { fetchVisaType } from '@/app/modules/visa/visaTypes';
import { needsNewPassport, paymentMethods } from '@/app/modules/required_fields';
import { paymentPage } from '@/app/modules/payment/paymentPage';
import { deleteArrivalByHeader, deleteVisaOnline } from '@/services/records/deletions';
import { useAuthStore } from '@/services/session/store';
import type { VisaChoice } from '@/shared/domain/applications/fixedVisa';
import { todayKey } from '@/services/today';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import { findMember } from '@/shared/domain/groups/groupMembers';
import { memberMenu } from '@/shared/domain/menus';
import type { Profile } from '@/shared/domain/records/traveller';
import { isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { PAYMENT_OPTIONS } from '@/shared/domain/visas/paymentOptions';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import { isVisaOptionIn, unlisted_options } from '@/shared/domain/visas/visaOptionSets';
import { isDraft, isRefused } from '@/shared/domain/visas/visaProgress';
import { toDateKey } from '@/shared/utilities/dates';
import {
  answerAsMember,
  confirm,
  leave,
  type OpenForm,
  openApplication,
  openDeclaration,
  openGroup,
  inDays,
  savePage,
  takeOfferedVisas,
  travelIn,
} from './forms';
import { tellsOfVisa } from './entryRules';
import {
  type Act,
  type Acts,
  declarationOf,
  DONE,
  GERMANY,
  type Household,
  keyOf,
  passDays,
  rowsOf,
  storeProfile,
  takeOtherPhone,
  type Traveller,
  TRAVELLERS,
} from './household';
import { OFFICERS_ACTS, OPERATORS_ACTS } from './operatorActs';
import { isOver, isGoodOn } from './validity';

/** The applications that may still serve a journey. */
const applicationsOf = (household: Household, who: Traveller) =>
  rowsOf(household, household.records.applications, who).filter((row) => !isRefused(row) && isGoodOn(row, todayKey(), household.records));

/** Whoever chooses another visa wants it whatever they have. The app has to tell them before they pay. */
const ANOTHER = 'another visa T';
const VISAS = ['visa T', 'visa E', 'visa K', ANOTHER, 'a visa on arrival', 'no new visa'] as const;
type Visa = (typeof VISAS)[number];

/**
 * The choice that the visa page offers. If the traveller already has a visa that no journey uses, the page shows that visa first, so nobody buys
 * another one.
 */
async function choiceOf({ edition, profiles, holders }: Household, who: Traveller, visa: Visa, open: OpenForm): Promise<VisaChoice | undefined> {
  const { nationality, passportType } = profiles[who];
  const { isDeclaration } = open;
  const [own] = isDeclaration && visa !== ANOTHER ? (await fetchServingVisas(profiles[who], journeyDay(open.store.getState().values))).free : [];
  if (own) return chooseApplication(own.visa, edition);

  const [types, exemption] = await Promise.all([fetchVisaType(), fetchVisaExceptions(nationality!.key!, passportType!.key!)]);
  const offers = visaOffers({ nationality, passportType, isExempt: exemption !== null }, useAuthStore.getState().config, types);
  if (visa === 'no new visa') {
    const [free] = offers.exemptions;
    if (!isDeclaration) return undefined;
    if (free) return chooseOption(free.option, types, exemption, edition);
    holders.add(who);
    return chooseHeldVisa(edition);
  }
  if (visa === 'a visa on arrival') {
    const isOffered = isDeclaration && (edition === 'mainland' || offersCounter({}, offers));
    const counter = isOffered && offers.options.find((option) => isOneOf(option, VISA_OPTIONS.VOA));
    return counter ? chooseOption(counter, types, exemption, edition) : undefined;
  }
  if (isDeclaration && !offers.isOnline) return undefined;
  const visaType = offers.visaTypes.find(({ code }) => visa.endsWith(code!));
  return visaType && chooseVisaType(visaType, edition);
}

/** Whether somebody declares the journey with another declaration than the one whose form is open. After the journey comes the next one. */
function isDeclaredElsewhere(household: Household, who: Traveller): boolean {
  const declaration = declarationOf(household, who);
  if (!declaration || isOver(declaration)) return false;
  return declaration.headerKey !== household.phone.open?.rows().arrivalHeader?.key;
}

/** Whether somebody has applied for a visa with another application than the one whose form is open. */
const hasAppliedElsewhere = (household: Household, who: Traveller): boolean =>
  applicationsOf(household, who).some(({ headerKey }) => headerKey !== household.phone.open?.rows().visaHeader?.key);

async function choose(household: Household, who: Traveller, visa: Visa): Promise<string | false> {
  const { open } = household.phone;
  if (!open) return false;
  const { values, shown } = open.store.getState();
  const profile_key = keyOf(household, who);
  const member = findMember(values.members ?? [], { profile_key });
  // Somebody who was added to a group that was left unsaved may have declared the journey alone since. Nobody buys them another visa then.
  const isElsewhere = isDeclaredElsewhere(household, who) || (!open.isDeclaration && hasAppliedElsewhere(household, who));
  if (visa !== ANOTHER && member && !member.arrival_key && !member.visa_key && isElsewhere) return false;
  const isHere = open.ofMember ? member : values.profile_key === profile_key && shown.includes('visa');
  const choice = isHere && (await choiceOf(household, who, visa, open));
  if (!choice) return false;
  if (open.ofMember) return (await answerAsMember(open, profile_key, choice)) && DONE;
  open.turnTo('visa');
  open.set('visaOption', choice.visaOption);
  open.set('visaType', choice.visaType);
  return DONE;
}

/** Opens a form on the phone, unless one is open already. */
async function show(household: Household, opening: () => Promise<OpenForm>): Promise<string | false> {
  if (household.phone.open) return false;
  const open = await opening();
  household.phone.open = open.isClosed ? undefined : open;
  household.phone.checkout = undefined;
  return DONE;
}

/** Whether a form on one of the two phones is about a traveller, even if it isn't stored yet. */
function isInForm({ phone, otherPhone, profiles }: Household, who: Traveller): boolean {
  return [phone, otherPhone].some(({ open }) => {
    const { members = [], ...values } = open?.store.getState().values ?? {};
    return [values, ...members].some(({ profile_key }) => profile_key === profiles[who].key);
  });
}

/** Whether a traveller is free for a new form, or for the open one. Nobody declares the same journey twice. */
const isFree = (household: Household, who: Traveller): boolean => !isInForm(household, who) && !isDeclaredElsewhere(household, who);

/** Whether a traveller would apply for a visa: nobody does so who has applied or declared the journey. Drafts may lie anywhere. */
function wantsVisa(household: Household, who: Traveller): boolean {
  const declaration = declarationOf(household, who);
  const isDeclared = declaration && !isOneOf(declaration.status, STATUS_OBJ_V2.PENDING) && !isOver(declaration);
  return !isInForm(household, who) && !isDeclared && applicationsOf(household, who).every(isDraft);
}

async function join(household: Household, who: Traveller): Promise<string | false> {
  const { open } = household.phone;
  const profile_key = keyOf(household, who);
  if (!open?.ofMember || findMember(open.store.getState().values.members ?? [], { profile_key }) || !isFree(household, who)) return false;
  if (needsNewPassport(household.profiles[who])) return false;
  // Whoever adds somebody to an application for visas wants a new one for them.
  if (!open.isDeclaration && hasAppliedElsewhere(household, who)) return false;
  const choice = await choiceOf(household, who, 'visa T', open);
  return choice ? (await answerAsMember(open, profile_key, choice)) && DONE : false;
}

function leaveGroup({ edition, phone, profiles }: Household, who: Traveller): boolean {
  const { members = [] } = phone.open?.store.getState().values ?? {};
  const member = members.find(({ profile_key }) => profile_key === profiles[who].key);
  if (!phone.open || !member || !memberMenu(edition, member).some(({ key }) => key === 'DELETE')) return false;
  phone.open.set('members', takeOut(members, member));
  return true;
}

const openDeclarationOf = async (household: Household, who: Traveller) => {
  const row = declarationOf(household, who);
  const header = household.records.declarations.find(({ key }) => key === row?.headerKey);
  if (!row || isOneOf(header?.status, STATUS_OBJ_V2.ARRIVED)) return false;
  const formKey = row.headerKey!;
  if (isOneOf(row.type, E_FORM_TYPE.GROUP)) return show(household, () => openGroup({ formKey }));
  // The menu of a declaration that was handed in doesn't say to whom it belongs.
  const isKnown = !isOneOf(row.status, STATUS_OBJ_V2.ACTIVE, STATUS_OBJ_V2.IN_REVIEW);
  return show(household, () => openDeclaration({ formKey, is_copy: false, ...(isKnown && { selectedProfileKey: row.profile_key }) }));
};

const draftOf = (household: Household, who: Traveller) =>
  applicationsOf(household, who).find((row) => isDraft(row) && !isVisaOptionIn(row.visaOption, unlisted_options[household.edition]));

const openDraftOf = async (household: Household, who: Traveller) => {
  const row = draftOf(household, who);
  if (!row) return false;
  const draft = { visaHeaderKey: row.headerKey!, selectedProfileKey: row.profile_key };
  return show(household, () => openApplication(draft, isOneOf(row.type, E_FORM_TYPE.GROUP)));
};

/** Lists offer to delete a declaration only while it is a draft. */
const deleteDeclarationOf = async (household: Household, who: Traveller) => {
  const headerKey = declarationOf(household, who)?.headerKey;
  const header = household.records.declarations.find(({ key }) => key === headerKey);
  if (!header || !isOneOf(header.status, STATUS_OBJ_V2.PENDING) || household.phone.open) return false;
  return (await deleteArrivalByHeader(header)) ? DONE : 'It is still there';
};

const deleteDraftOf = async (household: Household, who: Traveller) => {
  const row = draftOf(household, who);
  return row && !household.phone.open ? ((await deleteVisaOnline(row)) ? DONE : 'It is still there') : false;
};

async function changeProfile(household: Household, who: Traveller, change: (profile: Profile) => Partial<Profile>): Promise<string> {
  const profile = household.profiles[who];
  household.profiles[who] = { ...profile, ...change(profile), updated_at: new Date() };
  await storeProfile(household, household.profiles[who]);
  return DONE;
}

/** An officer at a counter declares somebody who has just landed, on the device there. */
const declareAtCounter =
  (who: Traveller): Act =>
  async (household) => {
    if (household.phone.open || !isFree(household, who)) return false;
    const { action, config, isCounter } = useAuthStore.getState();
    action.setConfig({ ...config, is_counter: true });
    action.setIsCounter(true);
    await show(household, () => openDeclaration({ selectedProfileKey: keyOf(household, who) }));
    await choose(household, who, 'visa T');
    const refusal = await confirmWith('in cash')(household);
    household.phone.open = undefined;
    action.setConfig(config);
    action.setIsCounter(isCounter);
    return refusal || DONE;
  };

/** The last day of the passport comes after this number of days. */
const endPassportIn =
  (who: Traveller, days: number): Act =>
  async (household) => {
    const passportExpiry = inDays(days);
    return changeProfile(household, who, () => ({ passportExpiry, passportExpiryKey: toDateKey(passportExpiry)! }));
  };

/** The acts of one traveller, and the things that happen to them. */
const actsOf = (who: Traveller): Acts => ({
  [`${who} begins a declaration`]: [
    3,
    async (household) => {
      if (!isFree(household, who)) return false;
      const opened = await show(household, () => openDeclaration({ selectedProfileKey: keyOf(household, who) }));
      return opened === false ? false : (await choose(household, who, 'visa T')) || DONE;
    },
  ],
  // Whoever puts a journey off may not know that a declaration can be changed.
  [`${who} declares another day`]: [
    0.5,
    async (household) => {
      if (isInForm(household, who) || !isDeclaredElsewhere(household, who)) return false;
      const opened = await show(household, () => openDeclaration({ selectedProfileKey: keyOf(household, who), isFurther: true }));
      if (opened === false || !household.phone.open) return opened;
      travelIn(6, household.phone.open);
      return (await choose(household, who, 'visa T')) || DONE;
    },
  ],
  [`an officer at a counter declares ${who}`]: [0.5, declareAtCounter(who)],
  [`${who} applies for a visa`]: [
    2,
    async (household) => {
      if (!wantsVisa(household, who)) return false;
      const opened = await show(household, () => openApplication({ selectedProfileKey: keyOf(household, who) }, false));
      return opened === false ? false : (await choose(household, who, 'visa T')) || DONE;
    },
  ],
  [`${who} applies for another visa`]: [
    1,
    async (household) => {
      if (isInForm(household, who)) return false;
      const opened = await show(household, () => openApplication({ selectedProfileKey: keyOf(household, who) }, false));
      return opened === false ? false : (await choose(household, who, ANOTHER)) || DONE;
    },
  ],
  [`${who} applies again`]: [
    3,
    async (household) => {
      const refused = rowsOf(household, household.records.applications, who).findLast(isRefused);
      if (!refused || isInForm(household, who) || !applicationsOf(household, who).every(isDraft)) return false;
      const copy = { is_copy: true, visaHeaderKey: refused.headerKey!, visaKey: refused.key, selectedProfileKey: refused.profile_key };
      return show(household, () => openApplication(copy, false));
    },
  ],
  [`${who} copies the declaration of somebody else`]: [
    1,
    async (household) => {
      const pattern = household.records.declarations.find((row) => row.isHeader && !row.isDeleted);
      if (!pattern || !isFree(household, who)) return false;
      const copy = { is_copy: true, formKey: pattern.key, selectedProfileKey: keyOf(household, who) };
      const opened = await show(household, () => openDeclaration(copy));
      return opened === false ? false : (await choose(household, who, 'visa T')) || DONE;
    },
  ],
  [`open the declaration of ${who}`]: [3, (household) => openDeclarationOf(household, who)],
  [`open the declaration of ${who} and take the visas that it offers`]: [
    6,
    async (household) => {
      const opened = await openDeclarationOf(household, who);
      return opened !== false && household.phone.open ? takeOfferedVisas(household.phone.open) : opened;
    },
  ],
  [`open the visa draft of ${who}`]: [3, (household) => openDraftOf(household, who)],
  [`delete the declaration of ${who}`]: [1, (household) => deleteDeclarationOf(household, who)],
  [`delete the visa draft of ${who}`]: [1, (household) => deleteDraftOf(household, who)],
  [`${who} joins the group`]: [10, (household) => join(household, who)],
  [`${who} leaves the group`]: [1, async (household) => leaveGroup(household, who) && DONE],
  // The way to another passport, once the group was handed in.
  [`${who} is deleted from the group and selected again`]: [6, async (household) => leaveGroup(household, who) && ((await join(household, who)) || DONE)],
  ...Object.fromEntries(VISAS.map((visa) => [`${who} chooses ${visa}`, [1, (household: Household) => choose(household, who, visa)]])),
  [`${who} renews the passport`]: [
    0.5,
    (household) =>
      changeProfile(household, who, ({ passportNumber }) => ({
        passportNumber: `${passportNumber}'`,
        passportExpiry: new Date(2036, 4, 20),
        passportExpiryKey: 20360520,
      })),
  ],
  [`the passport of ${who} ends in five days`]: [0.3, endPassportIn(who, 5)],
  // The nationality was chosen wrongly. Another one may need another visa.
  [`${who} corrects the nationality`]: [0.5, (household) => changeProfile(household, who, () => ({ nationality: GERMANY }))],
  // The name was read wrongly.
  [`${who} corrects the passport`]: [0.5, (household) => changeProfile(household, who, ({ givenName }) => ({ givenName: `${givenName} LEE` }))],
});

/** Opens the page of the checkout, and reads the amount there. */
async function showCheckout({ phone }: Household): Promise<void> {
  const { checkout } = phone.open!;
  if (!checkout) return;
  const address = await paymentPage(checkout.invoiceKey);
  const asked = /name="amount" value="([\d.,]+)"/.exec(await (await fetch(address)).text())?.[1];
  phone.checkout = { address, asked, named: checkout.named };
}

const confirmWith =
  (way: 'online' | 'in cash'): Act =>
  async (household) => {
    const { open } = household.phone;
    if (!open) return false;
    const payment_option =
      way === 'in cash' ? PAYMENT_OPTIONS.CASH : paymentMethods(open.store.getState().values).find(({ key }) => key !== PAYMENT_OPTIONS.CASH.key);
    if (!payment_option) return false;
    if (open.store.getState().shown.includes('payment')) open.set('payment_option', payment_option);
    const refusal = await confirm(open);
    if (open.isClosed) {
      await showCheckout(household);
      household.handedInKey = open.checkout ? undefined : open.confirmedKey;
      household.phone.open = undefined;
    }
    return refusal;
  };

/** Confirms an application once more after the app has told its traveller of the visa that they have. */
const insist: Act = async (household) => {
  const { open } = household.phone;
  if (!open || open.isDeclaration) return false;
  const told = await confirmWith('online')(household);
  if (!told || !tellsOfVisa(told)) return told;
  open.isInsisting = true;
  return (await confirmWith('online')(household)) || told;
};

const answerCheckout =
  (outcome: 'pay' | 'fail'): Act =>
  async ({ phone }) => {
    const { checkout } = phone;
    if (!checkout) return false;
    const { origin, pathname, searchParams } = new URL(checkout.address);
    const body = new URLSearchParams([...searchParams, ['amount', checkout.asked ?? ''], ['outcome', outcome]]);
    const page = await (await fetch(origin + pathname, { method: 'POST', body })).text();
    // The bill is paid already, or was withdrawn.
    if (!page.includes('name="amount"')) phone.checkout = undefined;
    return /<strong>(.+?)<\/strong>/.exec(page)?.[1] ?? DONE;
  };

const onForm =
  (act: (open: OpenForm) => string | void | Promise<string>): Act =>
  async ({ phone }) => {
    if (!phone.open) return false;
    const refusal = await act(phone.open);
    if (phone.open.isClosed) phone.open = undefined;
    return refusal ?? DONE;
  };

/** No phone keeps an app open for so many days. */
const endAppsFor =
  (days: number): Act =>
  async (household) => {
    for (const phone of [household.phone, household.otherPhone]) {
      phone.open?.close();
      phone.open = undefined;
      phone.checkout = undefined;
    }
    await passDays(household, days);
    return DONE;
  };

export const ACTS: Acts = {
  ...(Object.assign({}, ...TRAVELLERS.map(actsOf)) as Acts),
  ...OFFICERS_ACTS,
  'begin a group': [
    6,
    async (household) => (TRAVELLERS.filter((who) => isFree(household, who)).length > 1 ? show(household, () => openGroup({ groupName: 'Family' })) : false),
  ],
  'save the page': [6, onForm(savePage)],
  'go a page back': [2, onForm((open) => open.back())],
  'leave the form': [1, onForm(leave)],
  // The typed answers come back when the form is opened again.
  'the app ends': [1, onForm((open) => open.close())],
  'change the hotel': [3, onForm((open) => open.set('hotelName', open.store.getState().values.hotelName === 'Raffles' ? 'Riverside' : 'Raffles'))],
  'travel a day earlier': [1, onForm((open) => travelIn(1, open))],
  'travel a day later': [1, onForm((open) => travelIn(3, open))],
  'travel in a week': [1, onForm((open) => travelIn(6, open))],
  // An e-Arrival can't be declared so far ahead.
  'travel in a month': [1, async ({ phone: { open } }) => (open && !open.isDeclaration ? (travelIn(30, open), DONE) : false)],
  'a day passes': [1, async (household) => (await passDays(household, 1), DONE)],
  'five days pass': [1, endAppsFor(5)],
  'a month passes': [0.5, endAppsFor(30)],
  'confirm and pay by card': [10, confirmWith('online')],
  'confirm and pay in cash': [3, confirmWith('in cash')],
  'insist on another visa': [0.5, insist],
  'save the page and be cut off': [
    1,
    async (household) => {
      const { server, edition, phone } = household;
      // The mainland's server has taken the application by then.
      const match = edition === 'global' ? 'documents:commit' : 'batch-set-arrival-movement';
      await server.ask('POST', '/local/faults', { body: [{ match, status: 403, times: 1 }] });
      const refusal = phone.open ? await savePage(phone.open) : false;
      await server.ask('DELETE', '/local/faults');
      return refusal;
    },
  ],
  'pay at the checkout': [20, answerCheckout('pay')],
  'let the payment fail': [2, answerCheckout('fail')],
  ...OPERATORS_ACTS,
  // From there the app takes a phone for one at a counter.
  'join or leave the network of the airport': [
    0.5,
    async () => {
      const { action, isCounter } = useAuthStore.getState();
      action.setIsCounter(!isCounter);
      return DONE;
    },
  ],
  'take the other phone': [2, async (household) => takeOtherPhone(household)],
};
