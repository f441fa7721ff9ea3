import { chooseApplication, chooseHeldVisa, chooseOption, chooseVisaType, visaOffers } from '@/app/modules/form_pages/visa/visaChoices';
import { fetchServingVisas } from '@/app/modules/form_pages/visa/ownVisas';
import { fetchVisaExceptions } from '@/app/modules/form_pages/visa/visaReads';
import { takeOut } from '@/app/modules/group_members/memberList';
import { fetchVisaType } from '@/app/modules/visa/visaTypes';
import { paymentPage } from '@/app/modules/payment/paymentPage';
import { toFields } from '@/local-server/documents/plain';
import { deleteArrivalByHeader, deleteVisaOnline } from '@/services/records/deletions';
import { useAuthStore } from '@/services/session/store';
import type { VisaChoice } from '@/shared/domain/applications/fixedVisa';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import { groupState } from '@/shared/domain/groups/groupState';
import { findMember } from '@/shared/domain/groups/groupMembers';
import { memberMenu } from '@/shared/domain/menus';
import type { Movement } from '@/shared/domain/records/movement';
import type { Profile } from '@/shared/domain/records/traveller';
import { isOneOf, type Status, STATUS_OBJ_V2, VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { PAYMENT_OPTIONS } from '@/shared/domain/visas/paymentOptions';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import { isVisaOptionIn, unlisted_options } from '@/shared/domain/visas/visaOptionSets';
import { isDraft, isInReview, isRefused } from '@/shared/domain/visas/visaProgress';
import { answerAsMember, confirm, leave, type OpenForm, openApplication, openDeclaration, openGroup, savePage, travelIn } from './forms';
import { COLLECTIONS, type Household, storeProfile, takeOtherPhone, type Traveller, TRAVELLERS } from './household';

/** Something that can happen to a household. False if nobody could do it at that moment, otherwise the messages that the app showed. */
type Act = (household: Household) => Promise<string | false>;

/** The acts by their names in a walk, each with its frequency. */
type Acts = Record<string, [often: number, act: Act]>;

const DONE = '';

const keyOf = ({ profiles }: Household, who: Traveller) => profiles[who].key;
const rowsOf = <Row extends Movement>(household: Household, rows: readonly Row[], who: Traveller) =>
  rows.filter((row) => !row.isHeader && !row.isDeleted && row.profile_key === keyOf(household, who));

const declarationOf = (household: Household, who: Traveller) => rowsOf(household, household.records.declarations, who).at(-1);
const applicationsOf = (household: Household, who: Traveller) => rowsOf(household, household.records.applications, who).filter((row) => !isRefused(row));

/** Whoever chooses another visa wants it whatever they have. The app has to tell them before they pay. */
const ANOTHER = 'another visa T';
const VISAS = ['visa T', 'visa E', 'visa K', ANOTHER, 'a visa on arrival', 'no new visa'] as const;
type Visa = (typeof VISAS)[number];

/**
 * The choice that the visa page offers. If the traveller already has a visa that no journey uses, the page shows that visa first, so nobody buys
 * another one.
 */
async function choiceOf({ edition, profiles }: Household, who: Traveller, visa: Visa, isDeclaration: boolean): Promise<VisaChoice | undefined> {
  const { nationality, passportType } = profiles[who];
  const [own] = isDeclaration && visa !== ANOTHER ? (await fetchServingVisas(profiles[who])).free : [];
  if (own) return chooseApplication(own.visa, edition);

  const [types, exemption] = await Promise.all([fetchVisaType(), fetchVisaExceptions(nationality!.key!, passportType!.key!)]);
  const offers = visaOffers({ nationality, passportType, isExempt: exemption !== null }, useAuthStore.getState().config, types);
  if (visa === 'no new visa') {
    const [free] = offers.exemptions;
    if (!isDeclaration) return undefined;
    return free ? chooseOption(free.option, types, exemption, edition) : chooseHeldVisa(edition);
  }
  if (visa === 'a visa on arrival') {
    const counter = isDeclaration && edition === 'mainland' && offers.options.find((option) => isOneOf(option, VISA_OPTIONS.VOA));
    return counter ? chooseOption(counter, types, exemption, edition) : undefined;
  }
  const visaType = offers.visaTypes.find(({ code }) => visa.endsWith(code!));
  return visaType && chooseVisaType(visaType, edition);
}

/** Whether somebody declares the journey with another declaration than the one whose form is open. */
function isDeclaredElsewhere(household: Household, who: Traveller): boolean {
  const declaration = declarationOf(household, who);
  return declaration !== undefined && declaration.headerKey !== household.phone.open?.rows().arrivalHeader?.key;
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
  const choice = isHere && (await choiceOf(household, who, visa, open.isDeclaration));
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
  const isDeclared = declaration && !isOneOf(declaration.status, STATUS_OBJ_V2.PENDING);
  return !isInForm(household, who) && !isDeclared && applicationsOf(household, who).every(isDraft);
}

async function join(household: Household, who: Traveller): Promise<string | false> {
  const { open } = household.phone;
  const profile_key = keyOf(household, who);
  if (!open?.ofMember || findMember(open.store.getState().values.members ?? [], { profile_key }) || !isFree(household, who)) return false;
  // Whoever adds somebody to an application for visas wants a new one for them.
  if (!open.isDeclaration && hasAppliedElsewhere(household, who)) return false;
  const choice = await choiceOf(household, who, 'visa T', open.isDeclaration);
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

const decide =
  (who: Traveller, { key: status }: Status): Act =>
  async (household) => {
    const row = rowsOf(household, household.records.applications, who).find(isInReview);
    if (!row) return false;
    return (await household.server.ask('POST', '/local/operator', { body: { application: row.key, status } })).status === 200 && DONE;
  };

/** Writes fields of a record as the operator, whom no rules bind. */
async function writeAsOperator({ server }: Household, path: string, fields: Record<string, unknown>): Promise<boolean> {
  const place = `/v1/projects/demo-orvanta/databases/(default)/documents/${path}?updateMask.fieldPaths=${Object.keys(fields).join()}`;
  return (await server.ask('PATCH', place, { token: 'owner', body: { fields: toFields(fields) } })).status === 200;
}

/** The operator's server marks the records that it has taken over, once their header was handed in. From then on it follows only these records. */
const takeOver =
  (kind: 'declarations' | 'applications'): Act =>
  async (household) => {
    const all: readonly Movement[] = household.records[kind];
    const isTaken = (row: Movement) => !isDraft(row) && !isDraft(all.find(({ key }) => key === row.headerKey));
    const rows = all.filter((row) => isTaken(row) && !row.isDeleted && !row.post_key);
    for (const { key } of rows) await writeAsOperator(household, `${COLLECTIONS[kind]}/${key}`, { post_key: `posted ${key}` });
    return rows.length > 0 && DONE;
  };

/** The officers at the border let a traveller in. The header of the declaration follows its travellers. */
const letIn =
  (who: Traveller): Act =>
  async (household) => {
    const row = declarationOf(household, who);
    if (!row || !isOneOf(row.status, STATUS_OBJ_V2.ACTIVE)) return false;
    const others = household.records.declarations.filter((other) => other.headerKey === row.headerKey && !other.isHeader && !other.isDeleted);
    const status = groupState(others.map((other) => (other === row ? STATUS_OBJ_V2.ARRIVED : other.status)));
    await writeAsOperator(household, `${COLLECTIONS.declarations}/${row.key}`, { status: STATUS_OBJ_V2.ARRIVED });
    return (await writeAsOperator(household, `${COLLECTIONS.declarations}/${row.headerKey}`, { status })) && DONE;
  };

async function changeProfile(household: Household, who: Traveller, change: (profile: Profile) => Partial<Profile>): Promise<string> {
  const profile = household.profiles[who];
  household.profiles[who] = { ...profile, ...change(profile), updated_at: new Date() };
  await storeProfile(household, household.profiles[who]);
  return DONE;
}

/** The acts of one traveller, and the things that happen to them. */
const actsOf = (who: Traveller): Acts => ({
  [`${who} begins a declaration`]: [
    3,
    async (household) => {
      if (!isFree(household, who)) return false;
      const opened = await show(household, () => openDeclaration({ selectedProfileKey: keyOf(household, who) }));
      return opened === false ? false : choose(household, who, 'visa T');
    },
  ],
  [`${who} applies for a visa`]: [
    2,
    async (household) => {
      if (!wantsVisa(household, who)) return false;
      const opened = await show(household, () => openApplication({ selectedProfileKey: keyOf(household, who) }, false));
      return opened === false ? false : choose(household, who, 'visa T');
    },
  ],
  [`${who} applies for another visa`]: [
    1,
    async (household) => {
      if (isInForm(household, who)) return false;
      const opened = await show(household, () => openApplication({ selectedProfileKey: keyOf(household, who) }, false));
      return opened === false ? false : choose(household, who, ANOTHER);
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
      return opened === false ? false : choose(household, who, 'visa T');
    },
  ],
  [`open the declaration of ${who}`]: [6, (household) => openDeclarationOf(household, who)],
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
  // The name was read wrongly.
  [`${who} corrects the passport`]: [0.5, (household) => changeProfile(household, who, ({ givenName }) => ({ givenName: `${givenName} LEE` }))],
});

/** Only the officers change applications that they have received. */
const OFFICERS_ACTS: Acts = Object.assign(
  {
    'the server takes over the applications': [3, takeOver('applications')],
    'the server takes over the declarations': [3, takeOver('declarations')],
  },
  ...TRAVELLERS.map((who): Acts => ({
    [`the officers grant ${who}`]: [3, decide(who, VISA_STATUS_OBJ.GRANTED)],
    [`the officers refuse ${who}`]: [2, decide(who, VISA_STATUS_OBJ.REJECTED)],
    [`the officers let ${who} in`]: [1, letIn(who)],
  })),
) as Acts;

export const isByOfficers = (name: string): boolean => name in OFFICERS_ACTS;

/** Opens the page of the checkout, and reads the amount there. */
async function showCheckout({ phone }: Household): Promise<void> {
  const { checkout } = phone.open!;
  if (!checkout) return;
  const address = await paymentPage(checkout.invoiceKey);
  const asked = /name="amount" value="([\d.,]+)"/.exec(await (await fetch(address)).text())?.[1];
  phone.checkout = { address, asked, named: checkout.named };
}

const confirmWith =
  (payment_option: (typeof PAYMENT_OPTIONS)['CARD' | 'CASH']): Act =>
  async (household) => {
    const { open } = household.phone;
    if (!open) return false;
    if (open.store.getState().shown.includes('payment')) open.set('payment_option', payment_option);
    const refusal = await confirm(open);
    if (open.isClosed) {
      await showCheckout(household);
      household.handedInKey = open.checkout ? undefined : open.confirmedKey;
      household.phone.open = undefined;
    }
    return refusal;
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

const setPrice =
  (fee_usd: number): Act =>
  async (household) =>
    (await writeAsOperator(household, 'visa/T', { fee_usd })) && DONE;

const onForm =
  (act: (open: OpenForm) => string | void | Promise<string>): Act =>
  async ({ phone }) => {
    if (!phone.open) return false;
    const refusal = await act(phone.open);
    if (phone.open.isClosed) phone.open = undefined;
    return refusal ?? DONE;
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
  'confirm and pay by card': [10, confirmWith(PAYMENT_OPTIONS.CARD)],
  'confirm and pay in cash': [3, confirmWith(PAYMENT_OPTIONS.CASH)],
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
  'visa T costs 30': [0.3, setPrice(30)],
  'visa T costs 40': [0.3, setPrice(40)],
  'visa T costs nothing': [0.3, setPrice(0)],
  'take the other phone': [2, async (household) => takeOtherPhone(household)],
};
