import { hasNothingToPay, payersOf } from '../bills/amounts';
import { type Bills, readGroupBills } from '../bills/groupBills';
import { billsOfOne, readOwnBill } from '../bills/ownBill';
import type { FormValues, GroupMember } from '../forms/formValues';
import { findMember, findMemberVisa, splitMembers } from '../groups/groupMembers';
import type { ArrivalMovement } from '../records/arrival';
import type { Nothing } from '../records/values';
import type { VisaMovement } from '../records/visa';
import type { BuildServices } from '../saves/buildServices';
import type { FormSave } from '../saves/formSave';
import { hasArrived } from '../statuses/statuses';
import { choseEarlier, counter_options, isVisaOptionIn } from '../visas/visaOptionSets';
import { isDraft, isRefused } from '../visas/visaProgress';
import { canApplyOnline } from '../visas/visaTypeOffers';
import { chosenApplication, type DeclaredVisa, NO_ROWS, type Traveller, type VisaRows, visaOfTraveller } from './travellerVisa';

/** The travellers of a declaration, with what is stored about them. Here a traveller who is alone differs from a group; the records are made alike. */

/** A traveller, and the visa with which they continue. */
export interface Passenger extends Traveller {
  visa: DeclaredVisa;
}

export interface Party {
  isGroup: boolean;
  passengers: readonly Passenger[];
  /** The form with what the stored application decides: the visa of the only traveller, or how the group has paid. */
  form: FormValues;
  /** The application that the declaration's header names. */
  application: VisaRows & Pick<DeclaredVisa, 'isLeftAlone'> & { headerKey: string | null };
  /** Null where this save bills nobody. */
  bills: Bills | null;
  /** Members who were taken out of the group. */
  removed: readonly GroupMember[];
  /** The keys of applications that these members had made before and that still name the declaration. */
  released: readonly string[];
  /** The keys of applications that their travellers no longer want. */
  givenUp: readonly string[];
}

const headerOf = (rows: readonly VisaMovement[]) => rows.find(({ isHeader }) => isHeader) ?? null;

/**
 * The application that was made with the declaration of one traveller. The stored declaration names it; a form that was open on another device may
 * still know an earlier application. Only where the stored one was refused, or was never saved, does the form's own application count.
 */
async function ownApplication({ arrivalHeader, visaHeader, visaDetail }: FormSave, previous: ArrivalMovement | Nothing, services: BuildServices) {
  const read = async (headerKey: string): Promise<VisaRows> => {
    const rows = await services.getVisaByHeaderKey(headerKey);
    return { header: headerOf(rows), detail: rows.find(({ isHeader }) => !isHeader) ?? null };
  };
  const named = previous?.visa_header_key;
  const stored = named && !choseEarlier(previous) ? await read(named) : NO_ROWS;
  const known = visaDetail ?? visaHeader;
  // The form doesn't know of the refusal yet.
  if (stored.detail && (!isRefused(stored.detail) || known?.headerKey === named)) return stored;
  const isOwn = known?.headerKey && known.headerKey !== previous?.visaOption?.visaHeaderKey && known.arrival_header_key === arrivalHeader?.key;
  if (!isOwn) return NO_ROWS;
  const found = await read(known.headerKey!);
  return { header: found.header ?? visaHeader ?? null, detail: found.detail ?? visaDetail ?? null };
}

async function readOne(save: FormSave, stored: readonly ArrivalMovement[], services: BuildServices): Promise<Party> {
  const { edition, form, config } = save;
  const previous = stored.find(({ isHeader }) => !isHeader) ?? save.arrivalDetail;
  const own = await ownApplication(save, previous, services);
  const bill = await readOwnBill(own, save, services);
  const answers = { ...form, arrival_key: null, visa_key: null };
  const found = await visaOfTraveller({ answers, previous, own, bill }, services);
  const isTakenOver = edition === 'global' && !found.isLeftAlone && [found.header, found.detail].some((row) => row?.post_key);
  // The next save writes new rows beside those that the server has taken over.
  const visa = isTakenOver ? { ...found, ...NO_ROWS } : found;
  const isApplying = !visa.isLeftAlone && !form.isKhmerCitizen && canApplyOnline(form, config);
  const headerKey = visa.isLeftAlone || isApplying ? (visa.header?.key ?? (isApplying ? services.createId() : null)) : null;
  // While nobody can apply online, a visa from the counter has no application. The one that was begun before must not ask to be paid.
  const isLeftOver = !headerKey && isDraft(own.detail) && isVisaOptionIn(form.visaOption, counter_options);
  return {
    isGroup: false,
    passengers: [{ answers, previous, own, bill, visa }],
    form: { ...form, ...visa.choice },
    application: { ...visa, headerKey },
    bills: billsOfOne(bill, headerKey ?? '', save),
    removed: [],
    released: [],
    givenUp: visa.isGivenUp || isLeftOver ? [own.detail, own.header].flatMap((row) => row?.key ?? []) : [],
  };
}

/** Finds the application that a traveller had made before, chose for this declaration, and can use for another one once they have left. */
async function applicationToRelease(row: ArrivalMovement | Nothing, services: BuildServices): Promise<string[]> {
  const { detail } = row && choseEarlier(row) ? await chosenApplication(row.visaOption!, services) : NO_ROWS;
  return detail?.arrival_movement_key && detail.arrival_movement_key === row?.key ? [detail.key] : [];
}

async function readGroup(save: FormSave, stored: readonly ArrivalMovement[], services: BuildServices): Promise<Party> {
  const { members: chosen, removed: missing } = splitMembers(save);
  const travellers = stored.filter(({ isHeader }) => !isHeader);
  // The correction of a declaration that the server has taken over is without those who have arrived, but the form may still name them.
  const isPastBorder = (member: GroupMember) => hasArrived(member) || hasArrived(findMember(save.groupMembers ?? [], member));
  const members = chosen.filter((member) => findMember(travellers, member) || !isPastBorder(member));
  const rowOf = ({ arrival_key }: GroupMember) => travellers.find(({ key }) => key === arrival_key);
  const removed = missing.filter((member) => !hasArrived(rowOf(member) ?? member));
  const present = travellers.filter((row) => !removed.some((member) => rowOf(member) === row));
  const named = save.visaHeader?.headerKey ?? save.arrivalHeader?.visa_header_key;
  const visas = named ? await services.getVisaByHeaderKey(named) : [];
  const header = headerOf(visas) ?? save.visaHeader ?? null;
  const headerKey = header?.key ?? services.createId();
  const rows = visas.filter(({ isHeader }) => !isHeader);
  const bills = await readGroupBills(headerKey, header ? [header, ...rows] : rows, save, services);

  const passengers = await Promise.all(
    members.map(async (answers): Promise<Passenger> => {
      const previous = findMember(present, answers);
      const refused = answers.visaOption ? undefined : rows.find((row) => row.key === previous?.visa_key);
      const detail = findMemberVisa(rows, answers) ?? refused ?? null;
      const traveller = { answers, previous, own: { header, detail }, bill: bills?.billOf(detail) };
      const visa = await visaOfTraveller(traveller, services);
      // Only a row that was never stored needs the key with which a lost save made it.
      const isStored = rows.some((row) => row.key === answers.visa_key);
      return { ...traveller, answers: { ...answers, visa_key: isStored ? null : answers.visa_key }, visa };
    }),
  );
  // A form in which nobody has to pay may still name a payment option: a counter's form always names cash.
  const isPaidFor = header !== null && hasNothingToPay(payersOf({ ...save.form, members }));
  return {
    isGroup: true,
    passengers,
    form: isPaidFor ? { ...save.form, payment_option: header.payment_option } : save.form,
    // The group keeps its application, whatever its members choose.
    application: { header, detail: null, isLeftAlone: false, headerKey },
    bills,
    // The officers may have granted the visas of removed members in the meantime.
    removed: removed.map((member) => ({ ...member, visaStatus: rows.find(({ key }) => key === member.visa_key)?.status ?? member.visaStatus })),
    released: (await Promise.all(removed.map((member) => applicationToRelease(rowOf(member), services)))).flat(),
    givenUp: passengers.flatMap(({ own, visa }) => (visa.isGivenUp && own.detail?.key) || []),
  };
}

/** Reads what is stored about the travellers of a form, and decides with which visa each of them continues. */
export const readParty = (save: FormSave, stored: readonly ArrivalMovement[], services: BuildServices): Promise<Party> =>
  ((save.form.members ?? save.groupMembers ?? []).length > 0 ? readGroup : readOne)(save, stored, services);
