import { arrivalBill } from '../bills/arrivalInvoice';
import { type Amounts, hasNothingToPay, NOTHING_DUE, payersOf, sumAmounts } from '../bills/amounts';
import { type GroupBills, readGroupBills } from '../bills/groupBills';
import { withdrawnBill } from '../bills/invoices';
import type { GroupMember } from '../forms/formValues';
import { toKeyAndName } from '../forms/optionShapes';
import { phoneOfMember } from '../groups/groupContact';
import { findMemberVisa, mapMemberToState, splitMembers } from '../groups/groupMembers';
import { groupState } from '../groups/groupState';
import type { VisaMovement } from '../records/visa';
import { isMadeHere, stampOfMember, undecided } from '../saves/authorship';
import type { FormSave } from '../saves/formSave';
import { uploadFormFiles } from '../saves/formUploads';
import { getTransactionStatus, getVisaStatus } from '../statuses/statusRules';
import { isOneOf, type Status, STATUS_OBJ_V2, VISA_STATUS_OBJ } from '../statuses/statuses';
import { isApplication } from '../visas/visaOptionSets';
import { isHandedIn, isRefused, statusesOf } from '../visas/visaProgress';
import type { BuildServices } from '../saves/buildServices';
import type { ArrivalBuild, ArrivalMovementSet, MemberMovementPair, VisaLink } from './arrivalBuild';
import { arrivalHeaderRow, arrivalTravellerRow, visaHeaderRow, visaTravellerRow } from './arrivalRows';
import { readStored, startArrivalBuild } from './arrivalStart';
import { arrivalStatus, linkTo } from './arrivalVisa';
import { visaOfTraveller } from './declaredVisa';

/** The group's visa application, as this save finds it. */
interface GroupApplication {
  headerKey: string;
  /** The travellers' rows of the application. */
  rows: readonly VisaMovement[];
  /** Null where the save bills nobody. */
  bills: GroupBills | null;
  /** The first member, by whose telephone number the group is reached. */
  leader: GroupMember | undefined;
}

interface Member {
  pair: MemberMovementPair;
  /** The key of the member's row in the group's application, when the member no longer wants that visa. */
  givenUp?: string;
  /** The rows as the next save gets them if these couldn't be written. */
  retry: MemberMovementPair;
  links: VisaLink[];
  /** What the member still has to pay. */
  due: Amounts;
}

/** The rows of one member, with a visa application of the group or one that the member had made before. */
async function mapMemberArrival(entry: GroupMember, { headerKey, rows, bills, leader }: GroupApplication, build: ArrivalBuild): Promise<Member> {
  const { save, services, stored, isPosted, costs } = build;
  const files = await uploadFormFiles(entry, services.uploadMultiFile);
  const previous = stored.find((row) => !row.isHeader && row.profile_key === entry.profile_key);
  const key = (!isPosted && (entry.arrival_key || previous?.key)) || services.createId();

  const refused = entry.visaOption ? undefined : rows.find((row) => row.key === previous?.visa_key);
  const own = findMemberVisa(rows, entry) ?? refused ?? null;
  const found = await visaOfTraveller(entry, { previous, own: { header: null, detail: own }, bill: bills?.billOf(own) }, services);
  const { detail: visa, isLeftAlone, choice } = found;
  const isUnknown = entry.visa_key && !rows.some((row) => row.key === entry.visa_key);
  // A save that was lost may have made a key that isn't stored yet: use that key.
  const ownKey = isLeftAlone ? null : (visa?.key ?? (isUnknown && entry.visa_key)) || services.createId();
  const visaKey = ownKey ?? visa?.key ?? null;

  // The group's way of paying counts for everybody, while each member has their own visa.
  const form = { ...save.form, ...choice };
  const status = arrivalStatus(previous, { visa, visaKey }, form, save.isFinal);
  const formerLeader = stored.find((row) => !row.isHeader && row.profile_key === leader?.profile_key);
  const passenger = { ...entry, ...choice, ...files, ...phoneOfMember(entry, leader, formerLeader) };
  const row = arrivalTravellerRow(passenger, { key, status, visaKey, previous }, build);
  const paidWith = isLeftAlone && { payment_option: toKeyAndName(visa?.payment_option) };
  const application_no = visa?.application_no ?? row.application_no;
  // The member's row of the declaration holds the group's documents, the member's row of the application their own documents.
  const arrival_member = { ...row, ...paidWith, application_no, refOtherDocumentsFiles: build.files.refOtherDocumentsFiles };
  const retry = undecided(arrival_member, previous);
  const givenUp = found.isGivenUp ? own?.key : undefined;
  if (!ownKey) {
    const links = linkTo(visa, key, found, build);
    return { pair: { arrival_member, visa_member: visa }, givenUp, retry: { arrival_member: retry, visa_member: visa }, links, due: NOTHING_DUE };
  }

  const statuses = { status: getVisaStatus(visa, form, save.isFinal), transaction_status: getTransactionStatus(visa, form, save.isFinal) };
  const due = bills ? costs.dueFrom(form) : NOTHING_DUE;
  const visa_member = {
    ...visaTravellerRow(passenger, statuses, { key: ownKey, headerKey, arrivalKey: key, previous: visa }, build),
    ...(bills && { invoice_id: bills.nameFor(visa, due.total_amount > 0) }),
  };
  return { pair: { arrival_member, visa_member }, givenUp, retry: { arrival_member: retry, visa_member: undecided(visa_member, visa) }, links: [], due };
}

const { DRAFT } = VISA_STATUS_OBJ;

/** How far the group's declaration has come. Until somebody in the group is handed in, the declaration waits for those who still have to pay. */
function declarationState(members: readonly MemberMovementPair[], { header, save }: ArrivalBuild): Status {
  const { ACTIVE, ARRIVED, IN_REVIEW, PENDING, SUBMITTED } = STATUS_OBJ_V2;
  const states = members.map(({ arrival_member }) => arrival_member.status);
  if (isOneOf(header?.status, ACTIVE, ARRIVED, IN_REVIEW, SUBMITTED)) return groupState(states) ?? PENDING;
  const isWaiting = states.some((status) => isOneOf(status, PENDING));
  if (save.isFinal) return isWaiting ? PENDING : (groupState(states) ?? PENDING);
  return (!isWaiting && header?.status) || DRAFT;
}

/** How far the group's application has come: as far as the slowest of its applicants. */
function applicationState(members: readonly MemberMovementPair[], { headerKey, header }: { headerKey: string; header: VisaMovement | null }): Status {
  const own = members.flatMap(({ visa_member }) => (visa_member?.headerKey === headerKey ? (visa_member.status ?? []) : []));
  // Somebody may have joined the group after the officers received its application.
  const isWithOfficers = isHandedIn(header) && !isRefused(header);
  const steps = isWithOfficers ? statusesOf('inReview', 'granted', 'refused') : statusesOf('draft', 'inReview', 'granted', 'refused');
  return steps.find((step) => own.some((status) => isOneOf(status, step))) ?? (isWithOfficers && header?.status ? header.status : DRAFT);
}

/** Turns the values of a group's declaration form into the records of one save, as `mapStateToArrival` does for one traveller. */
export async function mapToGroupArrival(save: FormSave, services: BuildServices): Promise<ArrivalMovementSet> {
  const { edition, config, arrivalHeader: previousArrival, visaHeader: previousVisa, isFinal } = save;
  const { members: entries, removed: gone } = splitMembers(save);
  const previousKey = previousVisa?.headerKey ?? previousArrival?.visa_header_key;
  const visas = previousKey ? await services.getVisaByHeaderKey(previousKey) : [];
  const application = visas.find(({ isHeader }) => isHeader) ?? previousVisa ?? null;
  const found = { header: application, detail: null, isLeftAlone: false, isStored: true };
  // A form in which nobody has to pay may still name a payment option: a counter's form always names cash.
  const isPaidFor = application !== null && hasNothingToPay(payersOf({ ...save.form, members: entries }));
  const form = isPaidFor ? { ...save.form, payment_option: application.payment_option } : save.form;
  const build = await startArrivalBuild({ ...save, form }, await readStored(save, services), found, true, services);
  const headerKey = build.visaHeaderKey!;
  const rows = visas.filter(({ isHeader }) => !isHeader);
  // The officers may have granted the visas of removed members in the meantime.
  const removed = gone.map((member) => ({
    ...member,
    // What the server has taken over stays as it was, with everybody who was declared there.
    arrival_key: build.isPosted ? null : member.arrival_key,
    visaStatus: rows.find(({ key }) => key === member.visa_key)?.status ?? member.visaStatus,
  }));

  const bills = await readGroupBills(headerKey, application ? [application, ...rows] : rows, save, services);
  const members: Member[] = [];
  for (const [place, entry] of entries.entries()) {
    members.push(await mapMemberArrival(entry, { headerKey, rows, bills, leader: entries[0] }, { ...build, stamp: stampOfMember(build.stamp, place) }));
  }
  const memberDetails = members.map(({ pair }) => pair);

  const leader = memberDetails[0]?.arrival_member;
  const arrivalHeader = arrivalHeaderRow(leader, declarationState(memberDetails, build), null, build);
  const payer = members.find(({ due }) => due.total_amount > 0)?.pair.visa_member;
  const invoiceMovement = bills && payer ? arrivalBill(bills.open, bills.key, sumAmounts(members.map(({ due }) => due)), payer, build) : null;
  const statuses = {
    status: applicationState(memberDetails, { headerKey, header: application }),
    transaction_status: getTransactionStatus(application, form, isFinal),
  };
  // What officers have stays as it is, also in the header, unless somebody applies with this save. Only the header's status follows its applicants.
  const hasApplicants = memberDetails.some(({ visa_member }) => isMadeHere(visa_member) && isApplication(visa_member!));
  const isLeftAlone = Boolean(application?.post_key) || (isHandedIn(application) && !hasApplicants);
  const { marker: updated_at, uid: updated_by } = build.stamp;
  const progress = isLeftAlone && !isOneOf(application?.status, statuses.status) ? [{ key: headerKey, status: statuses.status, updated_at, updated_by }] : [];
  const visaHeader = isLeftAlone
    ? { ...application!, status: statuses.status }
    : {
        ...visaHeaderRow(leader, statuses, { headerKey, arrivalKey: null, previous: application }, build),
        ...(invoiceMovement && { invoice_id: invoiceMovement.key }),
      };
  const groupMembers = mapMemberToState(memberDetails, edition);
  return {
    arrivalHeader,
    // While nobody can apply online, the group has no application that officers could find.
    visaHeader: config?.disable_visa_online ? null : visaHeader,
    invoiceMovement,
    withdrawnBill: withdrawnBill(bills?.open, invoiceMovement, build.stamp),
    memberDetails,
    visaLinks: [...members.flatMap(({ links }) => links), ...progress],
    removed: [...removed, ...members.flatMap(({ givenUp }) => (givenUp ? { visa_key: givenUp } : []))],
    values: { ...build.files, members: groupMembers },
    next: { arrivalHeader, visaHeader, groupMembers },
    retry: {
      arrivalHeader: undecided(arrivalHeader, build.header),
      visaHeader: undecided(visaHeader, application),
      groupMembers: [
        ...mapMemberToState(
          members.map(({ retry }) => retry),
          edition,
        ),
        ...removed,
      ],
    },
  };
}
