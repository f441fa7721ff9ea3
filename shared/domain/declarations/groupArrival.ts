import type { VisaMovement } from '../records/visa';
import { getArrivalStatus, getTransactionStatus, getVisaStatus } from '../statuses/statusRules';
import { isOneOf, type Status, STATUS_OBJ_V2, VISA_STATUS_OBJ } from '../statuses/statuses';
import { isHandedIn, isRefused, statusesOf } from '../visas/visaProgress';
import { type Amounts, NOTHING_DUE, sumAmounts } from '../bills/amounts';
import type { ArrivalBuild, ArrivalBuildServices, ArrivalMovementSet, MemberMovementPair, VisaLink } from './arrivalBuild';
import { arrivalBill } from '../bills/arrivalInvoice';
import { arrivalHeaderRow, arrivalTravellerRow, visaHeaderRow, visaTravellerRow } from './arrivalRows';
import { startArrivalBuild } from './arrivalStart';
import { arrivalStatus, chosenApplication, isLeftToOfficers, linkTo, withoutLostReview } from './arrivalVisa';
import { stampOfMember, undecided } from '../saves/authorship';
import type { FormSave } from '../saves/formSave';
import type { GroupMember } from '../forms/formValues';
import { uploadFormFiles } from '../saves/formUploads';
import { type GroupBills, readGroupBills } from '../bills/groupBills';
import { withPayment } from '../bills/invoices';
import { findMember, findMemberVisa, mapMemberToState, splitMembers } from '../groups/groupMembers';

/** The group's application as this save finds it. */
interface GroupApplication {
  headerKey: string;
  /** Its travellers' rows. */
  rows: readonly VisaMovement[];
  /** Null where the save bills nobody. */
  bills: GroupBills | null;
}

interface Member {
  pair: MemberMovementPair;
  /** The row in the group's application of somebody who has chosen another visa since. */
  givenUp: VisaMovement | null;
  /** The rows as the next save finds them when writing them failed. */
  retry: MemberMovementPair;
  links: VisaLink[];
  /** What they have still to pay. */
  due: Amounts;
}

interface MemberVisa {
  visa: VisaMovement | null;
  /** The key of the row that this save makes; null where it leaves the application alone. */
  ownKey: string | null;
}

/** The application that a member chose, or that of their own in the group's. `before` is their row in that. */
async function applicationOf(entry: GroupMember, before: VisaMovement | null, { save, services, isVisaPosted }: ArrivalBuild): Promise<MemberVisa> {
  if (entry.visaOption?.visaHeaderKey) return { visa: (await chosenApplication(entry.visaOption, services)).detail, ownKey: null };

  // With another visa option the traveller makes another application.
  const visa = before?.visaOption?.key === entry.visaOption?.key ? before : null;
  if (isLeftToOfficers(save, visa)) return { visa, ownKey: null };
  const isGivenUp = !visa && isHandedIn(before);
  const key = [entry.visa_key, before?.key].find((known) => known && !(isGivenUp && known === before?.key));
  return { visa, ownKey: (!isVisaPosted && key) || services.createId() };
}

/** The rows of one member, with a visa of their own or one that they chose. */
async function mapMemberArrival(entry: GroupMember, { headerKey, rows, bills }: GroupApplication, build: ArrivalBuild): Promise<Member> {
  const { save, services, stored, isPosted, costs } = build;
  const files = await uploadFormFiles(entry, services.uploadMultiFile);
  // What the group pays with decides for everybody, the visa is the member's own.
  const form = { ...save.form, visaOption: entry.visaOption, visaType: entry.visaType };

  const previous = stored.find((row) => !row.isHeader && row.profile_key === entry.profile_key);
  const key = (!isPosted && (entry.arrival_key || previous?.key)) || services.createId();
  const before = findMemberVisa(rows, entry) ?? null;
  const { visa: found, ownKey } = await applicationOf(entry, before, build);
  const visa = withPayment(found, bills?.billOf(found));
  const visaKey = ownKey ?? visa?.key ?? null;
  // An application that the officers have may belong to another declaration by now: then it stays.
  const isGivenUp = before?.key !== visaKey && (!isHandedIn(before) || before?.arrival_header_key === build.headerKey);
  const givenUp = isGivenUp ? before : null;
  const status = arrivalStatus(previous, { visa, visaKey }, form, save.isFinal);
  const passenger = { ...entry, ...files };
  const row = arrivalTravellerRow(passenger, { key, status, visaKey, previous }, build);
  // The group's documents are on this row, the member's own on that of the visa.
  const arrival_member = { ...row, refOtherDocumentsFiles: build.files.refOtherDocumentsFiles };
  const retry = undecided(arrival_member, previous);
  if (!ownKey) {
    const links = linkTo(visa, key, build);
    return { pair: { arrival_member, visa_member: visa }, givenUp, retry: { arrival_member: retry, visa_member: visa }, links, due: NOTHING_DUE };
  }

  const statuses = { status: getVisaStatus(visa, form, save.isFinal), transaction_status: getTransactionStatus(visa, form, save.isFinal) };
  const due = !bills || bills.isPaidFor(visa) ? NOTHING_DUE : costs.dueFrom({ ...form, visaStatus: visa?.status });
  const visa_member = {
    ...visaTravellerRow(passenger, statuses, { key: ownKey, headerKey, arrivalKey: key, previous: visa }, build),
    ...(bills && { invoice_id: bills.nameFor(visa, due.total_amount > 0) }),
  };
  return {
    pair: { arrival_member, visa_member },
    givenUp,
    retry: { arrival_member: retry, visa_member: undecided(visa_member, found) },
    links: [],
    due,
  };
}

/** A confirmed group has come as far as its last member; before that, and once officers deal with it, it stays where it is. */
const groupStatus = (current: Status, members: readonly (Status | null | undefined)[], steps: readonly Status[], { save }: ArrivalBuild): Status =>
  (save.isFinal && isOneOf(current, VISA_STATUS_OBJ.DRAFT) && steps.find((step) => members.some((status) => isOneOf(status, step)))) || current;

/** How far the group's declaration has come, and its visa application. One that was refused begins anew with whoever applies again. */
function groupStatuses(members: readonly MemberMovementPair[], application: VisaMovement | null, build: ArrivalBuild) {
  const { form, isFinal } = build.save;
  const { PENDING, IN_REVIEW, ACTIVE, REJECTED } = STATUS_OBJ_V2;
  const arrivals = members.map(({ arrival_member }) => arrival_member.status);
  const applications = members.map(({ visa_member }) => visa_member?.status);
  const isRefusedNoMore = arrivals.some((status) => !isOneOf(status, REJECTED));
  const arrival = isRefusedNoMore && isOneOf(build.header?.status, REJECTED) ? null : build.header;
  const visa = isRefusedNoMore && isRefused(application) ? null : application;
  return {
    arrival: groupStatus(getArrivalStatus(arrival, visa, form), arrivals, [PENDING, IN_REVIEW, ACTIVE, REJECTED], build),
    visa: {
      status: groupStatus(getVisaStatus(visa, form), applications, statusesOf('draft', 'inReview', 'granted'), build),
      transaction_status: getTransactionStatus(visa, form, isFinal),
    },
  };
}

/** Turns the values of a group's declaration form into the records of one save, as `mapStateToArrival` does for one traveller. */
export async function mapToGroupArrival(save: FormSave, services: ArrivalBuildServices): Promise<ArrivalMovementSet> {
  const { edition, config, arrivalHeader: previousArrival, visaHeader: previousVisa } = save;
  const { members: entries, removed: gone } = splitMembers(save);
  const previousKey = previousVisa?.headerKey ?? previousArrival?.visa_header_key;
  const visas = previousKey ? await services.getVisaByHeaderKey(previousKey) : [];
  const visa = visas.find(({ isHeader }) => isHeader) ?? previousVisa ?? null;
  const build = await startArrivalBuild(save, { header: visa, detail: null, isLeftAlone: false, isStored: true }, true, services);
  const headerKey = build.visaHeaderKey!;
  const application = withoutLostReview(visa, build.header, save);
  const rows = visas.flatMap((row) => (row.isHeader ? [] : (withoutLostReview(row, findMember(build.stored, row), save) ?? [])));
  // Officers may have granted their visas since.
  const removed = gone.map((member) => ({ ...member, visaStatus: rows.find(({ key }) => key === member.visa_key)?.status ?? member.visaStatus }));

  const bills = await readGroupBills(headerKey, application ? [application, ...rows] : rows, save, services);
  const members: Member[] = [];
  for (const [place, entry] of entries.entries()) {
    members.push(await mapMemberArrival(entry, { headerKey, rows, bills }, { ...build, stamp: stampOfMember(build.stamp, place) }));
  }
  const memberDetails = members.map(({ pair }) => pair);

  const statuses = groupStatuses(memberDetails, application, build);
  const leader = memberDetails[0]?.arrival_member;
  const arrivalHeader = arrivalHeaderRow(leader, statuses.arrival, null, build);
  const payer = members.find(({ due }) => due.total_amount > 0)?.pair.visa_member;
  const invoiceMovement = bills && payer ? arrivalBill(bills.open, bills.key, sumAmounts(members.map(({ due }) => due)), payer, build) : null;
  const visaHeader = {
    ...visaHeaderRow(leader, statuses.visa, { headerKey, arrivalKey: null, previous: visa }, build),
    ...(invoiceMovement && { invoice_id: invoiceMovement.key }),
  };
  const groupMembers = mapMemberToState(memberDetails, edition);
  return {
    arrivalHeader,
    // While nobody can apply online, there is no application of the group's for officers to find.
    visaHeader: config?.disable_visa_online ? null : visaHeader,
    invoiceMovement,
    memberDetails,
    visaLinks: members.flatMap(({ links }) => links),
    removed: [...removed, ...members.flatMap(({ givenUp }) => (givenUp ? { visa_key: givenUp.key, visaStatus: givenUp.status } : []))],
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
