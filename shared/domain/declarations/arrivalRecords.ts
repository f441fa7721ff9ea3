import { strings, withColon } from '@/shared/i18n/catalogue';
import { numberToDate, toDateKey } from '@/shared/utilities/dates';
import { arrivalBill } from '../bills/arrivalInvoice';
import { type Amounts, NOTHING_DUE, sumAmounts } from '../bills/amounts';
import { withdrawnBill } from '../bills/invoices';
import type { GroupMember } from '../forms/formValues';
import { toKeyAndName } from '../forms/optionShapes';
import { SaveRefusal } from '../forms/saveRefusal';
import { phoneOfMember } from '../groups/groupContact';
import { findMember, mapMemberToState } from '../groups/groupMembers';
import type { VisaMovement } from '../records/visa';
import { isMadeHere, stampOfMember, undecided } from '../saves/authorship';
import type { BuildServices } from '../saves/buildServices';
import type { FormRows, FormSave } from '../saves/formSave';
import { uploadFormFiles } from '../saves/formUploads';
import { getTransactionStatus, getVisaStatus } from '../saves/statusRules';
import { hasArrived, isOneOf, STATUS_OBJ_V2 } from '../statuses/statuses';
import { fullName } from '../travellers/travellerNames';
import { isApplication } from '../visas/visaOptionSets';
import { endsBefore, isHandedIn } from '../visas/visaProgress';
import { canApplyOnline } from '../visas/visaTypeOffers';
import type { ArrivalBuild, ArrivalMovementSet, MemberMovementPair, VisaLink } from './arrivalBuild';
import { applicationState, declarationState, travellerState } from './arrivalProgress';
import { arrivalHeaderRow, arrivalTravellerRow, visaHeaderRow, visaTravellerRow } from './arrivalRows';
import { readStored, startArrivalBuild } from './arrivalStart';
import { type Party, type Passenger, readParty } from './declaredParty';
import type { DeclaredVisa } from './travellerVisa';

const { ACTIVE, IN_REVIEW, PENDING } = STATUS_OBJ_V2;

/**
 * Tells an application to which declaration it belongs, once the declaration is confirmed. Also tells it of a payment that so far only the bill names.
 */
function linkTo(row: VisaMovement | null, arrival_movement_key: string, { payment }: DeclaredVisa, { save, stamp, headerKey }: ArrivalBuild): VisaLink[] {
  // A draft of the mainland edition is linked, too, but never takes a visa from another declaration.
  const isDue = save.isFinal || (save.edition === 'mainland' && !row?.arrival_movement_key) || payment.status;
  if (!row || !isDue) return [];
  return [{ key: row.key, arrival_header_key: headerKey, arrival_movement_key, ...payment, updated_at: stamp.marker, updated_by: stamp.uid }];
}

/** Takes an application out of its declaration. The traveller can use it for another one. */
const release = (key: string, { stamp }: ArrivalBuild): VisaLink => ({
  key,
  arrival_header_key: null,
  arrival_movement_key: null,
  updated_at: stamp.marker,
  updated_by: stamp.uid,
});

interface Written {
  pair: MemberMovementPair;
  /** The rows as the next save gets them if these couldn't be written. */
  retry: MemberMovementPair;
  links: VisaLink[];
  /** What the traveller still has to pay. */
  due: Amounts;
}

/** The rows of one traveller: of the declaration, and of their visa application. */
async function travellerRows({ answers, previous, visa: found }: Passenger, { isGroup, passengers, bills }: Party, build: ArrivalBuild): Promise<Written> {
  const { save, services, stored, isPosted, costs, visaHeaderKey } = build;
  const { detail: visa, isLeftAlone, choice } = found;
  if (previous && hasArrived(previous)) {
    const pair = { arrival_member: previous, visa_member: visa };
    return { pair, retry: pair, links: [], due: NOTHING_DUE };
  }
  const key = (!isPosted && (answers.arrival_key || previous?.key)) || services.createId();
  // A save that was lost may have made a key that isn't stored yet: use that key.
  const ownKey = isLeftAlone || !visaHeaderKey ? null : (visa?.key ?? answers.visa_key) || services.createId();
  const visaKey = isLeftAlone ? (visa?.key ?? null) : ownKey;

  // The group's way of paying counts for everybody, while each traveller has their own visa.
  const form = { ...save.form, ...choice };
  const status = travellerState(previous, { visa, visaKey }, form, save.isFinal);
  const leader = passengers[0]?.answers;
  const files = isGroup ? await uploadFormFiles(answers, services.uploadMultiFile) : build.files;
  const formerLeader =
    leader &&
    findMember(
      stored.filter(({ isHeader }) => !isHeader),
      leader,
    );
  const person = { ...answers, ...choice, ...files, ...phoneOfMember(answers, leader, formerLeader) };
  const row = arrivalTravellerRow(person, { key, status, visaKey, previous }, build);
  const arrival_member = {
    ...row,
    ...(isLeftAlone && { payment_option: toKeyAndName(visa?.payment_option) }),
    application_no: visa?.application_no ?? row.application_no,
    // The row of the declaration holds the group's documents, the row of the application the traveller's own.
    refOtherDocumentsFiles: build.files.refOtherDocumentsFiles,
  };
  const retry = undecided(arrival_member, previous);
  if (!ownKey) {
    return {
      pair: { arrival_member, visa_member: visa },
      retry: { arrival_member: retry, visa_member: visa },
      links: linkTo(visa, key, found, build),
      due: NOTHING_DUE,
    };
  }

  const statuses = { status: getVisaStatus(visa, form, save.isFinal), transaction_status: getTransactionStatus(visa, form, save.isFinal) };
  const due = bills ? costs.dueFrom(form) : NOTHING_DUE;
  const visa_member = {
    ...visaTravellerRow(person, statuses, { key: ownKey, headerKey: visaHeaderKey!, arrivalKey: key, previous: visa }, build),
    // A row that was deleted elsewhere comes back under its key, but its bill may be for the others alone by now.
    ...(bills ? { invoice_id: bills.nameFor(visa, due.total_amount > 0) } : isGroup && { invoice_id: visa?.invoice_id ?? null }),
  };
  return { pair: { arrival_member, visa_member }, retry: { arrival_member: retry, visa_member: undecided(visa_member, visa) }, links: [], due };
}

/** The header of the application, and what the save only tells a header that it leaves alone. */
function applicationHeader(written: readonly Written[], party: Party, build: ArrivalBuild): { visaHeader: VisaMovement | null; links: VisaLink[] } {
  const { isGroup, passengers, application } = party;
  const { save, stamp, headerKey, visaHeaderKey } = build;
  const { header } = application;
  const [first] = written;
  const applicants = written.flatMap(({ pair: { visa_member } }) => (visa_member?.headerKey === visaHeaderKey ? visa_member : []));
  if (!isGroup && !applicants.some(isMadeHere)) return { visaHeader: header, links: linkTo(header, headerKey, passengers[0]!.visa, build) };

  const status = applicationState(
    applicants.map((row) => row.status),
    header,
  );
  // What officers have stays as it is, unless somebody applies with this save. Only the status of a group's header follows its applicants.
  const isApplied = applicants.some((row) => isMadeHere(row) && isApplication(row));
  if (isGroup && header && (header.post_key || (isHandedIn(header) && !isApplied))) {
    const progress = { key: header.key, status, updated_at: stamp.marker, updated_by: stamp.uid };
    return { visaHeader: { ...header, status }, links: isOneOf(header.status, status) ? [] : [progress] };
  }
  const statuses = { status, transaction_status: getTransactionStatus(header, save.form, save.isFinal) };
  const leader = first?.pair.arrival_member;
  const place = { headerKey: visaHeaderKey!, arrivalKey: isGroup ? null : (leader?.key ?? null), previous: header };
  return { visaHeader: visaHeaderRow(leader, statuses, place, build), links: [] };
}

/**
 * Takes those off the group's open bill whose application this save leaves alone: the bill is for the others. Whoever has arrived may have joined the
 * application again for their next journey, and pays for that from the application.
 */
const leaveOffBill = (written: readonly Written[], { isGroup, passengers, bills }: Party, { stamp }: ArrivalBuild): VisaLink[] =>
  passengers.flatMap(({ own: { detail }, visa }) => {
    const isWritten = written.some(({ pair: { visa_member } }) => visa_member?.key === detail?.key && isMadeHere(visa_member));
    if (!isGroup || !bills || !detail?.invoice_id || isWritten || visa.isGivenUp || bills.nameFor(detail, false)) return [];
    return [{ key: detail.key, invoice_id: null, updated_at: stamp.marker, updated_by: stamp.uid }];
  });

/**
 * Nobody who was handed in puts the arrival off until after the end of their visa. The form refuses such a day, too, but may not know of a visa that was
 * granted since, or that somebody still has who was selected for the group again.
 */
function refuseLateDay({ isGroup, passengers, form }: Party): void {
  const day = toDateKey(form.dateOfArrival);
  const isLate = ({ previous, visa: { detail } }: Passenger) =>
    day && isOneOf(previous?.status, ACTIVE, IN_REVIEW) && previous?.dateArrivalKey !== day && endsBefore(detail, day);
  const late = passengers.find(isLate);
  if (!late) return;
  // Another page may ask for the day, which nobody reaches while each save is refused. So the form continues with the day that is stored.
  const dateOfArrival = numberToDate(late.previous?.dateArrivalKey);
  throw new SaveRefusal(`${isGroup ? withColon(fullName(late.answers)) : ''}${strings('visaEndsBeforeDay')}`, () => ({ dateOfArrival }));
}

const everybodyHasArrived = () => new SaveRefusal(strings('Youcannoteditthisformbecausememberhasalreadyarrived'));

/** Turns the values of a declaration's form into the records of one save. This function stores nothing except the form's files. */
export async function mapStateToArrival(save: FormSave, services: BuildServices): Promise<ArrivalMovementSet> {
  const { edition, config, isFinal } = save;
  const stored = await readStored(save, services);
  const declared = stored.filter(({ isHeader }) => !isHeader);
  // The officers may have let everybody in while the form was open.
  if (declared.length > 0 && declared.every(hasArrived)) throw everybodyHasArrived();
  const party = await readParty(save, stored, services);
  refuseLateDay(party);
  const { isGroup, passengers, application, bills, givenUp } = party;
  const build = await startArrivalBuild(save, stored, party, services);
  // What the server has taken over can't be changed, and a correction beside it would have no travellers.
  if ((build.isPosted || passengers.length === 0) && passengers.every(({ previous }) => hasArrived(previous))) throw everybodyHasArrived();
  const written: Written[] = [];
  for (const [place, passenger] of passengers.entries()) {
    written.push(await travellerRows(passenger, party, isGroup ? { ...build, stamp: stampOfMember(build.stamp, place) } : build));
  }
  const pairs = written.map(({ pair }) => pair);
  const leader = pairs[0]?.arrival_member;
  const states = pairs.map(({ arrival_member }) => arrival_member.status);
  const arrivalHeader = isGroup
    ? arrivalHeaderRow(leader, declarationState(states, isFinal), null, build)
    : arrivalHeaderRow(leader, leader!.status!, leader!.visa_key ?? null, build);

  const payer = written.find(({ due }) => due.total_amount > 0)?.pair.visa_member;
  const invoiceMovement = bills && payer ? arrivalBill(bills, sumAmounts(written.map(({ due }) => due)), payer, build) : null;
  const { visaHeader: header, links } = applicationHeader(written, party, build);
  const visaHeader = header && invoiceMovement ? { ...header, invoice_id: invoiceMovement.key } : header;
  // What the server has taken over stays as it was, with everybody who was declared there. Those who weren't are only in the new declaration.
  const moved = build.isPosted ? declared.filter((row) => !row.post_key && isOneOf(row.status, PENDING)) : [];
  const removed = [
    ...party.removed.map((member) => (build.isPosted ? { ...member, arrival_key: null } : member)),
    ...moved.map(({ key }) => ({ arrival_key: key })),
  ];

  const rowsOf = (rows: readonly MemberMovementPair[], others: readonly GroupMember[] = []): FormRows =>
    isGroup ? { groupMembers: [...mapMemberToState(rows, edition), ...others] } : { arrivalDetail: rows[0]!.arrival_member, visaDetail: rows[0]!.visa_member };
  // Whoever has arrived stays in the declaration that the server has taken over.
  const next = { arrivalHeader, visaHeader, ...rowsOf(build.isPosted ? pairs.filter(({ arrival_member }) => !hasArrived(arrival_member)) : pairs) };
  return {
    ...(isGroup ? { memberDetails: pairs } : { arrivalDetail: leader, visaDetail: pairs[0]?.visa_member }),
    arrivalHeader,
    // While nobody in the group can apply online, it has no application that officers could find.
    visaHeader: isGroup && !passengers.some(({ answers }) => canApplyOnline(answers, config)) ? null : visaHeader,
    invoiceMovement,
    withdrawnBill: withdrawnBill(bills?.open, invoiceMovement, build.stamp),
    visaLinks: [
      ...party.released.map((key) => release(key, build)),
      ...links,
      ...written.flatMap((traveller) => traveller.links),
      ...leaveOffBill(written, party, build),
    ],
    removed: [...removed, ...givenUp.map((visa_key) => ({ visa_key }))],
    values: { ...build.files, ...(isGroup && { members: next.groupMembers }) },
    next,
    retry: {
      arrivalHeader: undecided(arrivalHeader, build.header),
      visaHeader: visaHeader && undecided(visaHeader, application.header),
      ...rowsOf(
        written.map(({ retry }) => retry),
        removed,
      ),
    },
  };
}
