import { pickPresent } from '@/shared/utilities/fields';
import type { VisaMovement } from '../records/visa';
import { getVisaStatus } from '../saves/statusRules';
import { type Status, VISA_STATUS_OBJ } from '../statuses/statuses';
import { isDraft, isHandedIn, isRefused } from '../visas/visaProgress';
import type { Amounts } from '../bills/amounts';
import { stampOfMember, undecided } from '../saves/authorship';
import type { GroupMember } from '../forms/formValues';
import { withProfile } from '../saves/reopenedForms';
import { uploadFormFiles } from '../saves/formUploads';
import type { GroupBills } from '../bills/groupBills';
import { phoneOfMember } from '../groups/groupContact';
import { findMember, findMemberVisa, visaRowToMember } from '../groups/groupMembers';
import { withPayment } from '../bills/invoices';
import { applicantRow } from './applicantRow';
import { choiceOf, isFixed } from './fixedVisa';
import { arrivalLink, drawApplicationNumber, type VisaBuild } from './visaBuild';

/** The rows of a group go through review together; a row that the officers have decided on keeps its status. */
export function rowStatus(stored: Partial<VisaMovement> | null | undefined, { save, isGroupHandedIn }: VisaBuild): Status {
  // Whoever applies again after a refusal starts with a new status.
  const status = getVisaStatus(isRefused(stored) ? null : stored, null, save.isFinal);
  return isGroupHandedIn && isDraft({ status }) ? VISA_STATUS_OBJ.REVIEW : status;
}

interface Member {
  row: VisaMovement;
  /** The member as the next save gets them if this row couldn't be written. */
  retry: GroupMember;
  /** What the member still has to pay; null when an earlier bill covers their visa. */
  due: Amounts | null;
}

async function memberRow(member: GroupMember, leader: GroupMember | undefined, bills: GroupBills | null, build: VisaBuild): Promise<Member> {
  const { save, stored, services, stamp, headerKey, costs, shared } = build;
  const before = findMemberVisa(stored.travellers, member);
  // A refused member who has chosen another visa applies again, with a new row.
  const isGivenUp = isRefused(before) && before?.visaOption?.key !== member.visaOption?.key;
  if (before && isHandedIn(before) && !isGivenUp) return { row: before, retry: visaRowToMember(before), due: null };
  const entry = before && isFixed(before, bills?.billOf(before)) ? { ...member, ...choiceOf(before) } : member;

  const previous = isGivenUp ? undefined : (before ?? findMember(save.groupMembers ?? [], entry));
  const key = !(isGivenUp && entry.visa_key === before?.key) && entry.visa_key;
  const due = bills?.isPaidFor(previous) ? null : costs.dueFrom(entry);
  const files = await uploadFormFiles(pickPresent(entry, 'refOtherDocumentsFiles', 'photo', 'passport'), services.uploadMultiFile);
  const person = { ...entry, ...phoneOfMember(entry, leader, leader && findMember(stored.travellers, leader)), ...files };
  const place = { key: key || services.createId(), headerKey, previous };
  const row: VisaMovement = {
    ...applicantRow(person, place, costs.amountsOf(entry), { shared, stamp, edition: save.edition }),
    isConfirmed: save.isFinal,
    application_no: previous?.application_no || (await drawApplicationNumber(save, services)),
    status: rowStatus(withPayment(previous, bills?.billOf(previous)), build),
    invoice_id: bills ? bills.nameFor(previous, due !== null) : (previous?.invoice_id ?? null),
    ...arrivalLink(previous),
  };
  return { row, retry: visaRowToMember(undecided(row, previous)), due };
}

/** A row for each member, in the form's order, with the present data of their profiles. */
export async function memberRows(bills: GroupBills | null, build: VisaBuild): Promise<Member[]> {
  const keys = build.members.flatMap(({ profile_key }) => profile_key || []);
  const profiles = await build.services.getGroupMemberProfiles(keys);
  const members = build.members.map((member): GroupMember => {
    const profile = profiles.find(({ key }) => key === member.profile_key);
    return { ...withProfile(member, profile ?? null, build.save.edition), ...choiceOf(member) };
  });
  const rows: Member[] = [];
  for (const [place, entry] of members.entries()) {
    rows.push(await memberRow(entry, members[0], bills, { ...build, stamp: stampOfMember(build.stamp, place) }));
  }
  return rows;
}
