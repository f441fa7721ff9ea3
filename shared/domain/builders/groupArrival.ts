import type { VisaMovement } from '../records/visa';
import { getArrivalStatus, getTransactionStatus, getVisaStatus } from '../statusRules';
import { isOneOf, type Status, STATUS_OBJ_V2, VISA_STATUS_OBJ } from '../statuses';
import { type Amounts, sumAmounts } from './amounts';
import type { ArrivalBuild, ArrivalBuildServices, ArrivalMovementSet, ArrivalSave, MemberMovementPair, VisaLink } from './arrivalBuild';
import { arrivalInvoice } from './arrivalInvoice';
import { arrivalHeaderRow, arrivalTravellerRow, travellerAmounts, visaHeaderRow, visaTravellerRow } from './arrivalRows';
import { startArrivalBuild } from './arrivalStart';
import { chosenApplication, isTakenUp, linkTo } from './arrivalVisa';
import { undecided } from './authorship';
import { uploadFormFiles } from './formUploads';
import { type GroupMemberEntry, mapMemberToState } from './groupMembers';

interface Member {
  pair: MemberMovementPair;
  links: VisaLink[];
  /** Nothing for a visa that others deal with: it was billed before. */
  amounts: Amounts | null;
}

/** The rows of one member, with a visa of their own or one that they chose. */
async function mapMemberArrival(entry: GroupMemberEntry, visas: readonly VisaMovement[], visaHeaderKey: string, build: ArrivalBuild): Promise<Member> {
  const { save, services, stored, isPosted, isVisaPosted } = build;
  const files = await uploadFormFiles(entry, services.uploadMultiFile);
  // What the group pays with decides for everybody, the visa is the member's own.
  const form = { ...save.form, visaOption: entry.visaOption, visaType: entry.visaType };

  const previous = stored.find((row) => !row.isHeader && row.profile_key === entry.profile_key);
  const isChosen = Boolean(entry.visaOption?.visaHeaderKey);
  const before = visas.find((row) => !row.isHeader && (row.key === entry.visa_key || row.profile_key === entry.profile_key)) ?? null;
  const own = before?.visaOption?.key === entry.visaOption?.key ? before : null;
  const visa = isChosen ? (await chosenApplication(entry.visaOption!, services)).detail : own;
  const isLeftAlone = isChosen || isTakenUp(save, own);
  const ownKey = isVisaPosted || isTakenUp(save, before) ? null : entry.visa_key || before?.key;

  const key = (!isPosted && (entry.arrival_key || previous?.key)) || services.createId();
  const visaKey = isLeftAlone ? (visa?.key ?? null) : ownKey || services.createId();
  const status = getArrivalStatus(previous, visa, form, save.isFinal);
  const passenger = { person: entry, files };
  const row = arrivalTravellerRow(passenger, { key, status, visaKey, previous }, build);
  // The group's documents are on this row, the member's own on that of the visa.
  const arrival_member = { ...row, refOtherDocumentsFiles: build.files.refOtherDocumentsFiles };
  if (isLeftAlone || !visaKey) return { pair: { arrival_member, visa_member: visa }, links: linkTo(visa, key, build), amounts: null };

  const statuses = { status: getVisaStatus(visa, form, save.isFinal), transaction_status: getTransactionStatus(visa, form, save.isFinal) };
  const visa_member = visaTravellerRow(passenger, statuses, { key: visaKey, headerKey: visaHeaderKey, arrivalKey: key, previous: visa }, build);
  return { pair: { arrival_member, visa_member }, links: [], amounts: travellerAmounts(entry, build) };
}

/** A confirmed group has come as far as its last member; before that, and once officers deal with it, it stays where it is. */
const groupStatus = (current: Status, members: readonly (Status | null | undefined)[], steps: readonly Status[], { save }: ArrivalBuild): Status =>
  (save.isFinal && isOneOf(current, VISA_STATUS_OBJ.DRAFT) && steps.find((step) => members.some((status) => isOneOf(status, step)))) || current;

/** Turns the state of a group's declaration form into the records of one save, as `mapStateToArrival` does for one traveller. */
export async function mapToGroupArrival(save: ArrivalSave, services: ArrivalBuildServices): Promise<ArrivalMovementSet> {
  const { edition, form, visaHeader: previousVisa, groupMembers, isFinal } = save;
  const visas = previousVisa?.headerKey ? await services.getVisaByHeaderKey(previousVisa.headerKey) : [];
  const visa = visas.find(({ isHeader }) => isHeader) ?? previousVisa;
  const build = await startArrivalBuild(save, { header: visa, detail: null, isLeftAlone: false, isStored: true }, true, services);
  const visaHeaderKey = build.visaHeaderKey!;

  const members: Member[] = [];
  for (const entry of groupMembers) members.push(await mapMemberArrival(entry, visas, visaHeaderKey, build));
  const memberDetails = members.map(({ pair }) => pair);

  const { PENDING, IN_REVIEW, ACTIVE } = STATUS_OBJ_V2;
  const arrivals = memberDetails.map(({ arrival_member }) => arrival_member.status);
  const status = groupStatus(getArrivalStatus(build.header, visa, form), arrivals, [PENDING, IN_REVIEW, ACTIVE], build);
  const { DRAFT, REVIEW, GRANTED } = VISA_STATUS_OBJ;
  const applications = memberDetails.map(({ visa_member }) => visa_member?.status);
  const statuses = {
    status: groupStatus(getVisaStatus(visa, form), applications, [DRAFT, REVIEW, GRANTED], build),
    transaction_status: getTransactionStatus(visa, form, isFinal),
  };

  const leader = memberDetails[0]?.arrival_member;
  const arrivalHeader = arrivalHeaderRow(leader, status, null, build);
  const visaHeader = visaHeaderRow(leader, statuses, { headerKey: visaHeaderKey, arrivalKey: null, previous: visa }, build);
  const bill = sumAmounts(members.flatMap(({ amounts }) => amounts ?? []));
  const invoiceMovement = await arrivalInvoice(bill, statuses, visa?.invoice_id, build);
  return {
    arrivalHeader,
    visaHeader,
    invoiceMovement,
    memberDetails,
    visaLinks: members.flatMap(({ links }) => links),
    uploadedFiles: build.files,
    retry: {
      arrivalHeader: undecided(arrivalHeader, build.header),
      visaHeader: undecided(visaHeader, visa),
      groupMembers: mapMemberToState(memberDetails, edition),
      invoiceKey: invoiceMovement?.key,
    },
  };
}
