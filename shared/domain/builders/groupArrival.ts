import type { ArrivalMovement } from '../records/arrival';
import type { VisaMovement } from '../records/visa';
import { getArrivalStatus, getTransactionStatus, getVisaStatus } from '../statusRules';
import { isOneOf, type Status, STATUS_OBJ_V2, VISA_STATUS_OBJ } from '../statuses';
import { amountsDue, type Payer, sumAmounts } from './amounts';
import type { ArrivalBuild, ArrivalBuildServices, ArrivalMovementSet, MemberMovementPair, VisaLink } from './arrivalBuild';
import { arrivalInvoice, billOf } from './arrivalInvoice';
import { arrivalHeaderRow, arrivalTravellerRow, visaHeaderRow, visaTravellerRow } from './arrivalRows';
import { startArrivalBuild } from './arrivalStart';
import { arrivalStatus, chosenApplication, isLeftToOfficers, linkTo, withoutLostReview } from './arrivalVisa';
import { undecided } from './authorship';
import type { FormSave, GroupMember } from './formSave';
import { uploadFormFiles } from './formUploads';
import { findMember, mapMemberToState, splitMembers } from './groupMembers';

interface Member {
  pair: MemberMovementPair;
  /** The row in the group's application of somebody who has chosen another one since. */
  givenUp: VisaMovement | null;
  /** The rows as the next save finds them when writing them failed. */
  retry: MemberMovementPair;
  links: VisaLink[];
  payer: Payer;
}

interface MemberVisa {
  visa: VisaMovement | null;
  /** The key of the row that this save makes; null where it leaves the application alone. */
  ownKey: string | null;
  givenUp: VisaMovement | null;
}

/** The application that a member chose, or that of their own in the group's. */
async function findMemberVisa(
  entry: GroupMember,
  arrival: ArrivalMovement | undefined,
  visas: readonly VisaMovement[],
  { save, services, isVisaPosted }: ArrivalBuild,
): Promise<MemberVisa> {
  const before = visas.find((row) => !row.isHeader && (row.key === entry.visa_key || row.profile_key === entry.profile_key)) ?? null;
  if (entry.visaOption?.visaHeaderKey) {
    const { detail } = await chosenApplication(entry.visaOption, services);
    return { visa: detail, ownKey: null, givenUp: before?.key === detail?.key ? null : withoutLostReview(before, arrival, save) };
  }
  const isTaken = isLeftToOfficers(save, before);
  // Another visa option is another application.
  const visa = before?.visaOption?.key === entry.visaOption?.key ? withoutLostReview(before, arrival, save) : null;
  if (visa && isTaken) return { visa, ownKey: null, givenUp: null };
  return { visa, ownKey: (!isVisaPosted && !isTaken && (entry.visa_key || before?.key)) || services.createId(), givenUp: null };
}

/** The rows of one member, with a visa of their own or one that they chose. */
async function mapMemberArrival(entry: GroupMember, visas: readonly VisaMovement[], visaHeaderKey: string, build: ArrivalBuild): Promise<Member> {
  const { save, services, stored, isPosted } = build;
  const files = await uploadFormFiles(entry, services.uploadMultiFile);
  // What the group pays with decides for everybody, the visa is the member's own.
  const form = { ...save.form, visaOption: entry.visaOption, visaType: entry.visaType };

  const previous = stored.find((row) => !row.isHeader && row.profile_key === entry.profile_key);
  const key = (!isPosted && (entry.arrival_key || previous?.key)) || services.createId();
  const { visa, ownKey, givenUp } = await findMemberVisa(entry, previous, visas, build);
  const status = arrivalStatus(previous, visa, form, save.isFinal);
  const passenger = { person: entry, files };
  const row = arrivalTravellerRow(passenger, { key, status, visaKey: ownKey ?? visa?.key ?? null, previous }, build);
  // The group's documents are on this row, the member's own on that of the visa.
  const arrival_member = { ...row, refOtherDocumentsFiles: build.files.refOtherDocumentsFiles };
  const retry = undecided(arrival_member, previous);
  const payer = { ...form, visaStatus: visa?.status };
  if (!ownKey) {
    return {
      pair: { arrival_member, visa_member: visa },
      retry: { arrival_member: retry, visa_member: visa },
      givenUp,
      links: linkTo(visa, key, build),
      payer,
    };
  }

  const statuses = { status: getVisaStatus(visa, form, save.isFinal), transaction_status: getTransactionStatus(visa, form, save.isFinal) };
  const visa_member = visaTravellerRow(passenger, statuses, { key: ownKey, headerKey: visaHeaderKey, arrivalKey: key, previous: visa }, build);
  return {
    pair: { arrival_member, visa_member },
    retry: { arrival_member: retry, visa_member: undecided(visa_member, visa) },
    givenUp,
    links: [],
    payer,
  };
}

/** A confirmed group has come as far as its last member; before that, and once officers deal with it, it stays where it is. */
const groupStatus = (current: Status, members: readonly (Status | null | undefined)[], steps: readonly Status[], { save }: ArrivalBuild): Status =>
  (save.isFinal && isOneOf(current, VISA_STATUS_OBJ.DRAFT) && steps.find((step) => members.some((status) => isOneOf(status, step)))) || current;

/** How far the group's declaration has come, and its visa application. */
function groupStatuses(members: readonly MemberMovementPair[], application: VisaMovement | null, build: ArrivalBuild) {
  const { form, isFinal } = build.save;
  const { PENDING, IN_REVIEW, ACTIVE, REJECTED } = STATUS_OBJ_V2;
  const { DRAFT, REVIEW, GRANTED } = VISA_STATUS_OBJ;
  const arrivals = members.map(({ arrival_member }) => arrival_member.status);
  const applications = members.map(({ visa_member }) => visa_member?.status);
  return {
    arrival: groupStatus(getArrivalStatus(build.header, application, form), arrivals, [PENDING, IN_REVIEW, ACTIVE, REJECTED], build),
    visa: {
      status: groupStatus(getVisaStatus(application, form), applications, [DRAFT, REVIEW, GRANTED], build),
      transaction_status: getTransactionStatus(application, form, isFinal),
    },
  };
}

/** Turns the state of a group's declaration form into the records of one save, as `mapStateToArrival` does for one traveller. */
export async function mapToGroupArrival(save: FormSave, services: ArrivalBuildServices): Promise<ArrivalMovementSet> {
  const { edition, config, arrivalHeader: previousArrival, visaHeader: previousVisa } = save;
  const { members: entries, removed: gone } = splitMembers(save);
  const previousKey = previousVisa?.headerKey ?? previousArrival?.visa_header_key;
  const visas = previousKey ? await services.getVisaByHeaderKey(previousKey) : [];
  const visa = visas.find(({ isHeader }) => isHeader) ?? previousVisa ?? null;
  const build = await startArrivalBuild(save, { header: visa, detail: null, isLeftAlone: false, isStored: true }, true, services);
  const visaHeaderKey = build.visaHeaderKey!;
  const application = withoutLostReview(visa, build.header, save);
  // Officers may have granted their visas since.
  const removed = gone.map((member) => {
    const row = visas.find(({ key }) => key === member.visa_key) ?? null;
    return { ...member, visaStatus: withoutLostReview(row, findMember(build.stored, member), save)?.status ?? member.visaStatus };
  });

  const members: Member[] = [];
  for (const entry of entries) members.push(await mapMemberArrival(entry, visas, visaHeaderKey, build));
  const memberDetails = members.map(({ pair }) => pair);

  const statuses = groupStatuses(memberDetails, application, build);
  const leader = memberDetails[0]?.arrival_member;
  const arrivalHeader = arrivalHeaderRow(leader, statuses.arrival, null, build);
  const bill = sumAmounts(members.map(({ payer }) => amountsDue(payer, build.isFeeWaived)));
  const invoiceMovement = await arrivalInvoice(bill, statuses.visa, visa?.invoice_id, build);
  const visaHeader = {
    ...visaHeaderRow(leader, statuses.visa, { headerKey: visaHeaderKey, arrivalKey: null, previous: visa }, build),
    ...billOf(invoiceMovement, build),
  };
  const invoiceKey = invoiceMovement?.key;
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
    next: { arrivalHeader, visaHeader, groupMembers, invoiceKey },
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
      invoiceKey,
    },
  };
}
