import { pickPresent } from '@/shared/utilities/fields';
import type { Profile, TravellerDetail } from '../records/traveller';
import type { VisaMovement } from '../records/visa';
import { getVisaStatus } from '../statuses/statusRules';
import { type Status, VISA_STATUS_OBJ } from '../statuses/statuses';
import { isDraft, isHandedIn, isRefused } from '../visas/visaProgress';
import type { Amounts } from '../bills/amounts';
import { stampOfMember, undecided } from '../saves/authorship';
import type { GroupMember } from '../forms/formValues';
import { filledFields } from '../forms/reopenedForms';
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

/** How to reach a member. The group's form asks this of the first member, whose profile may not have these answers yet. */
function contactOf(member: GroupMember, traveller: TravellerDetail, { save, members: [leader], stored }: VisaBuild): TravellerDetail {
  if (member !== leader) return phoneOfMember(traveller, leader, leader && findMember(stored.travellers, leader));
  return filledFields(pickPresent(member, 'email', ...(save.edition === 'global' ? (['phoneCountryCode', 'phoneNumber'] as const) : [])));
}

interface Member {
  row: VisaMovement;
  /** The member as the next save gets them if this row couldn't be written. */
  retry: GroupMember;
  /** What the member still has to pay; null when an earlier bill covers their visa. */
  due: Amounts | null;
}

async function memberRow(member: GroupMember, profile: Profile | undefined, bills: GroupBills | null, build: VisaBuild): Promise<Member> {
  const { save, stored, services, stamp, headerKey, costs, isPosted, shared } = build;
  const before = findMemberVisa(stored.travellers, member);
  // A refused member who has chosen another visa applies again, with a new row.
  const isGivenUp = isRefused(before) && before?.visaOption?.key !== member.visaOption?.key;
  if (before && isHandedIn(before) && !isGivenUp) return { row: before, retry: visaRowToMember(before), due: null };
  const entry = before && isFixed(before, bills?.billOf(before)) ? { ...member, ...choiceOf(before) } : member;

  const previous = isGivenUp ? undefined : (before ?? findMember(save.groupMembers ?? [], entry));
  const key = !isPosted && !(isGivenUp && entry.visa_key === before?.key) && entry.visa_key;
  const due = bills?.isPaidFor(previous) ? null : costs.dueFrom(entry);
  const traveller = profile ?? entry;
  const pictures = { photo: entry.photo ?? traveller.photo, passport: entry.passport ?? traveller.passport };
  const files = await uploadFormFiles({ refOtherDocumentsFiles: entry.refOtherDocumentsFiles, ...pictures }, services.uploadMultiFile);
  const person = { ...traveller, ...contactOf(member, traveller, build), ...files, ...choiceOf(entry) };
  const place = { key: key || services.createId(), headerKey, previous };
  const row: VisaMovement = {
    ...applicantRow(person, place, costs.amountsOf(entry), { shared, stamp, edition: save.edition }),
    isConfirmed: save.isFinal,
    application_no: (!isPosted && previous?.application_no) || (await drawApplicationNumber(save, services)),
    status: rowStatus(withPayment(previous, bills?.billOf(previous)), build),
    invoice_id: bills ? bills.nameFor(previous, due !== null) : (previous?.invoice_id ?? null),
    ...arrivalLink(previous),
  };
  return { row, retry: visaRowToMember(undecided(row, previous)), due };
}

/** A row for each member, in the form's order. The data come from the member's profile, or from the form where this device doesn't have the profile. */
export async function memberRows(bills: GroupBills | null, build: VisaBuild): Promise<Member[]> {
  const keys = build.members.map(({ profile_key }) => profile_key).filter((key): key is string => Boolean(key));
  const profiles = await build.services.getGroupMemberProfiles(keys);
  const rows: Member[] = [];
  for (const [place, entry] of build.members.entries()) {
    const profile = profiles.find(({ key }) => key === entry.profile_key);
    rows.push(await memberRow(entry, profile, bills, { ...build, stamp: stampOfMember(build.stamp, place) }));
  }
  return rows;
}
