import { isDeepStrictEqual } from 'node:util';
import { isComplete } from '@/shared/domain/declarations/arrivalProgress';
import { todayKey } from '@/services/today';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { Movement } from '@/shared/domain/records/movement';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { getArrivalStatusText, getVisaStatusText } from '@/shared/domain/statuses/statusLabels';
import { isOneOf, PAYMENT_STATUS, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { fullName } from '@/shared/domain/travellers/travellerNames';
import { getUniqueRefId } from '@/shared/domain/travellers/travellerReference';
import { PAYMENT_OPTIONS } from '@/shared/domain/visas/paymentOptions';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import { isVisaOptionIn, no_application_options } from '@/shared/domain/visas/visaOptionSets';
import { isDraft, isGranted, isHandedIn, isInReview, isRefused } from '@/shared/domain/visas/visaProgress';
import { strings } from '@/shared/i18n/catalogue';
import { sum } from '@/shared/utilities/numbers';
import {
  endedOnTheDay,
  handedInWith,
  lostCodes,
  lostVisas,
  needlessDrafts,
  neverSaid,
  otherDays,
  tellsOfVisa,
  usedVisas,
  uselessVisas,
  wrongOffers,
} from './entryRules';
import type { Household, Records } from './household';
import { makesAnotherNeedless } from './validity';

/** Rules that must be true after every act. Each rule compares the stored records, and describes those that contradict each other. */

const { ACTIVE, ARRIVED, IN_REVIEW, PENDING, REJECTED } = STATUS_OBJ_V2;

const isPaid = (row: Partial<Pick<VisaMovement, 'isPaid'>>) => isOneOf(row.isPaid, PAYMENT_STATUS.Paid);

/** Travellers who have a visa or need none have rows too, but officers don't decide on these. */
const isForOfficers = (row: VisaMovement) => !isVisaOptionIn(row.visaOption, no_application_options);
const isApplication = (row: VisaMovement) => !row.isHeader && isForOfficers(row);

const nameOf = ({ givenName, groupLeader, isHeader }: Movement) => (isHeader ? `the header of ${groupLeader?.givenName}` : givenName);
const describe = (row: VisaMovement) =>
  `${nameOf(row)}: ${row.visaType?.code ?? row.visaOption?.key} ${getVisaStatusText(row.status)}${isPaid(row) ? ', paid' : ''} (${row.key})`;

/** These fields may change later, since a visa can be used for another declaration. */
const LINKS = ['arrival_header_key', 'arrival_movement_key', 'updated_at', 'updated_by'];

/** A payment can arrive after the application was handed in to be paid in cash: its checkout was still open on another device. */
const PAYMENT = ['isPaid', 'paid_at', 'paid_at_key', 'paid_online', 'paid_amount', 'invoice_no', 'transaction_status'];

/** These fields of a group's header must stay the same even when somebody applies with the group after it was handed in. */
const OF_HEADER = ['application_no', 'isDeleted'];

function changedByTravellers({ records }: Household, before: Records): string[] {
  const wasHandedIn = (row: VisaMovement) => isHandedIn(before.applications.find(({ key }) => key === row.key));
  const isOpen = ({ headerKey }: VisaMovement) => records.applications.some((row) => row.headerKey === headerKey && isApplication(row) && !wasHandedIn(row));
  return before.applications.filter(isHandedIn).flatMap((former) => {
    // When somebody applies again in a group that was refused, the group's header starts again.
    if (!isForOfficers(former) || (former.isHeader && isRefused(former))) return [];
    const now = records.applications.find(({ key }) => key === former.key);
    const free = [...LINKS, ...PAYMENT, ...(former.isHeader ? ['status'] : [])];
    const fields = former.isHeader && isOpen(former) ? OF_HEADER : Object.keys({ ...former, ...now }).filter((field) => !free.includes(field));
    const changed = fields.filter((field) => !isDeepStrictEqual(former[field as keyof VisaMovement], now?.[field as keyof VisaMovement]));
    if (isDraft(now)) changed.push('status');
    return changed.length > 0 ? `${describe(former)} was changed: ${changed.join(', ')}` : [];
  });
}

/** The server changes these fields of a declaration when a visa is paid for or decided. */
const OF_SERVER = ['status', 'updated_at'];

/** In the global edition a correction of a declaration that the server has taken over is a new declaration beside it. */
function rewritten({ edition, records }: Household, before: Records): string[] {
  const taken = edition === 'global' ? before.declarations.filter(({ post_key }) => post_key) : [];
  return taken.flatMap((former) => {
    const now = records.declarations.find(({ key }) => key === former.key);
    const fields = Object.keys({ ...former, ...now }).filter((field) => !OF_SERVER.includes(field));
    const changed = fields.filter((field) => !isDeepStrictEqual(former[field as keyof ArrivalMovement], now?.[field as keyof ArrivalMovement]));
    return changed.length > 0 ? `The declaration of ${nameOf(former)} was changed: ${changed.join(', ')}` : [];
  });
}

const isForCounter = (row: Movement) => isOneOf(row.visaOption, VISA_OPTIONS.VOA);

/** A draft without a bill may lie beside another application: its form asks for the visa again. Nobody buys a visa from the counter here. */
const boughtOrBilled = ({ applications, bills }: Records): VisaMovement[] =>
  applications.filter(
    (row) =>
      isApplication(row) &&
      !isForCounter(row) &&
      !isRefused(row) &&
      !row.isDeleted &&
      (isHandedIn(row) || bills.some((bill) => isOn(row, bill) && !bill.isDelete)),
  );

/** A visa is for the passport and the name that it names: a traveller whose passport was renewed or corrected needs another visa. */
const visaAndPassport = (row: VisaMovement) => `${row.key} ${getUniqueRefId(row)}`;

/** Whoever was told that they have a visa may still apply for another. */
function paidTwice({ records, told }: Household, before: Records): string[] {
  const isTold = (row: VisaMovement) => told.some((text) => tellsOfVisa(text) && text.includes(fullName(row)));
  const lost = records.applications.filter((row) => isApplication(row) && !isRefused(row) && row.isDeleted && isPaid(row));
  const former = new Set(boughtOrBilled(before).map(visaAndPassport));
  const bought = boughtOrBilled(records);
  const needless = bought
    .filter((row) => !former.has(visaAndPassport(row)))
    .flatMap((row) => {
      const day = row.intendedDateOfEntryKey ?? todayKey();
      const others = bought.filter((other) => other !== row && getUniqueRefId(other) === getUniqueRefId(row) && makesAnotherNeedless(other, day, records));
      return others.length > 0 && !isTold(row) ? `One journey, several visas: ${[row, ...others].map(describe).join('; ')}` : [];
    });
  return [...lost.map((row) => `What was paid for is gone: ${describe(row)}`), ...needless];
}

/**
 * Officers at the border compare the declaration with the visa, and both with the passport. A draft is corrected by its next save, and whoever was
 * refused has to choose another visa.
 */
function otherPassport({ records }: Household): string[] {
  return records.declarations.flatMap((row) => {
    const isDeclared = !row.isHeader && !row.isDeleted && !isOneOf(row.status, PENDING, REJECTED);
    const visa = isDeclared && records.applications.find(({ key, isDeleted }) => key === row.visa_key && !isDeleted);
    if (!visa || !isApplication(visa) || getUniqueRefId(visa) === getUniqueRefId(row)) return [];
    return `"${getArrivalStatusText(row.status)}" with the passport ${getUniqueRefId(row)}, but the visa is for ${getUniqueRefId(visa)}: ${describe(visa)}`;
  });
}

/** Whether an application is on a bill. The row of a group's member names its bill; a traveller who applies alone is on the bill of their application. */
const isOn = (row: VisaMovement, bill: Invoice) =>
  isApplication(row) && !row.isDeleted && (isOneOf(row.type, E_FORM_TYPE.GROUP) ? row.invoice_id === bill.key : row.headerKey === bill.visaHeaderKey);

/** The applications that are paid with a bill, or still have to be paid. An application that was handed in without a payment isn't on any bill. */
const payersOf = (bill: Invoice, { applications }: Records) =>
  applications.filter((row) => isOn(row, bill) && (isPaid(bill) || isDraft(row) || isOneOf(bill.payment_option, PAYMENT_OPTIONS.CASH)));

function otherSums({ phone: { checkout }, records }: Household): string[] {
  const wrong = records.bills.flatMap((bill) => {
    if (bill.isDelete && !isPaid(bill)) return [];
    const rows = payersOf(bill, records);
    const total = isPaid(bill) ? sum(rows, 'paid_amount') : sum(rows, 'total_amount');
    const asked = isPaid(bill) ? bill.paid_amount : bill.total_amount;
    if (total === asked || (rows.length === 0 && !isPaid(bill))) return [];
    return `${isPaid(bill) ? 'A paid' : 'An unpaid'} bill says ${asked} USD, and its rows ${total}: ${rows.map(describe).join('; ')}`;
  });
  const isOther = checkout?.asked !== undefined && Number(checkout.asked) !== checkout.named;
  return [...wrong, ...(isOther ? [`The form named ${checkout.named} USD, and the checkout asks for ${checkout.asked}`] : [])];
}

function falselySubmitted({ records }: Household): string[] {
  const rows = records.declarations.filter(({ isDeleted }) => !isDeleted);
  const visaOf = ({ visa_key }: ArrivalMovement) => records.applications.find((visa) => visa.key === visa_key && !visa.isDeleted);
  const mayEnter = (row: ArrivalMovement) => row.isKhmerCitizen || isVisaOptionIn(row.visaOption, no_application_options) || isGranted(visaOf(row));
  return rows.flatMap((row) => {
    // Members who were refused or haven't paid yet don't hold up the others. The group's card names them.
    const group = rows.filter((other) => !other.isHeader && other.headerKey === row.key && !isOneOf(other.status, REJECTED, PENDING));
    const travellers = row.isHeader ? group : [row];
    const says = `"${getArrivalStatusText(row.status)}" of ${nameOf(row)}, but`;
    const late = isOneOf(row.status, ACTIVE, ARRIVED) ? travellers.filter((other) => !mayEnter(other)) : [];
    // A visa that is issued at the border may have no application.
    const isStuck = isOneOf(row.status, IN_REVIEW) && !travellers.some((other) => isInReview(visaOf(other)) || isForCounter(other));
    return [...(late.length > 0 ? [`${says} without a visa: ${late.map(nameOf).join(', ')}`] : []), ...(isStuck ? [`${says} nobody decides any more`] : [])];
  });
}

/** Lists show a declaration by its header. Only at the border may it wait for those who still have to pay: the others need no code any more. */
function hiddenByDraft({ records }: Household): string[] {
  const rows = records.declarations.filter(({ isDeleted }) => !isDeleted);
  return rows.filter(isDraft).flatMap(({ isHeader, key }) => {
    const hidden = rows.filter((row) => isHeader && !row.isHeader && row.headerKey === key && isOneOf(row.status, ACTIVE, IN_REVIEW));
    return hidden.length > 0 ? `A draft hides who is handed in: ${hidden.map(nameOf).join(', ')}` : [];
  });
}

/** The travellers whose declaration is still a draft although their visa was just handed in, which is possible in another form. */
function leftBehind(records: Records, before: Records): ArrivalMovement[] {
  const wasOpen = ({ key }: VisaMovement) => isDraft(before.applications.find((row) => row.key === key));
  const handedIn = records.applications.filter((row) => !row.isDeleted && isInReview(row) && wasOpen(row));
  const drafts = records.declarations.filter((row) => !row.isHeader && !row.isDeleted && isDraft(row));
  return drafts.filter(({ visa_key }) => handedIn.some(({ key }) => key === visa_key));
}

const completeDrafts = ({ records }: Household, before: Records): string[] =>
  leftBehind(records, before)
    .filter(isComplete)
    .map((row) => `The declaration of ${nameOf(row)} is complete and still a draft, and the visa was handed in`);

/** Their group has answered for them, and travels on its own day, unless that is over. */
const leftByGroup = ({ records }: Household, before: Records): string[] =>
  leftBehind(records, before).flatMap((row) => {
    const others = handedInWith(row, before).filter(({ dateArrivalKey }) => (dateArrivalKey ?? 0) >= todayKey());
    return others.length > 0 ? `The visa of ${nameOf(row)} was handed in, and the declaration is not, unlike that of ${others.map(nameOf).join(', ')}` : [];
  });

function notHandedIn({ records, handedInKey }: Household): string[] {
  const header = [...records.declarations, ...records.applications].find(({ key }) => key === handedInKey);
  return isDraft(header) ? [`${nameOf(header!)} was confirmed, and is still a draft`] : [];
}

/** Somebody who can't save at the border has nobody to ask. */
const refusedSaves = ({ told }: Household): string[] => told.slice(-1).filter((text) => text.includes(strings('checkInternetCon')));

function sameNumbers({ records }: Household): string[] {
  const owners = new Map<string, string>();
  return records.applications.flatMap(({ application_no, headerKey }) => {
    if (!application_no || !headerKey) return [];
    const owner = owners.get(application_no) ?? headerKey;
    owners.set(application_no, owner);
    return owner === headerKey ? [] : `The number ${application_no} was given twice`;
  });
}

/** The rules by their names in a walk. */
const RULES = {
  'What officers have or decided is changed by them alone': changedByTravellers,
  'What the server has taken over stays as it is': rewritten,
  'Nobody has several visas for one journey, or is asked to pay again': paidTwice,
  'A declaration and its visa name the same passport': otherPassport,
  'Form, bill and rows name one sum': otherSums,
  '"Submitted" means that everybody may enter, and "In Review" that officers decide': falselySubmitted,
  'Whoever is handed in finds their code': hiddenByDraft,
  'A complete declaration is handed in with its visa': completeDrafts,
  'Whoever pays is handed in with their group': leftByGroup,
  'What is confirmed is handed in, or to be paid for': notHandedIn,
  'The server refuses no save of a form': refusedSaves,
  'No application number is given twice': sameNumbers,
  'Visa and passport of everybody who is "Submitted" are good for the day': endedOnTheDay,
  'Nobody enters twice with a single entry': usedVisas,
  'A declaration and the visa that is paid with it are for one day': otherDays,
  'Nobody is told of a visa that does not serve': uselessVisas,
  'Nobody is offered the visa of another journey': wrongOffers,
  'A visa that no journey uses can be chosen': lostVisas,
  'Nobody is asked to pay for a visa that their declaration does not need': needlessDrafts,
  'Nobody loses their code unless they asked for another visa or passport': lostCodes,
  'Nobody is "Submitted" with a visa that they never said they have': neverSaid,
} satisfies Record<string, (household: Household, before: Records) => string[]>;

export interface Fault {
  rule: string;
  what: string;
}

export const findFaults = (household: Household, before: Records): Fault[] =>
  Object.entries(RULES).flatMap(([rule, check]) => check(household, before).map((what) => ({ rule, what })));
