/*
 * Builds the rows of a group application's members. `memberRows` asks for the profiles in a single
 * call, then hands the members one at a time to `memberRow`, which uploads their files and
 * assembles the row. The header key and the common fields come from the `VisaBuild`, and the
 * invoice key goes into the rows, so both must be settled first.
 */
import type { Profile } from '../records/traveller';
import type { VisaMovement } from '../records/visa';
import { getVisaStatus } from '../statusRules';
import { isOneOf, type Status, VISA_STATUS_OBJ } from '../statuses';
import { mapFormToDetail } from '../travellerShapes';
import { visaAmounts } from './amounts';
import { authorship, undecided } from './authorship';
import type { GroupMember } from './formSave';
import { uploadFormFiles } from './formUploads';
import { findMember, visaRowToMember } from './groupMembers';
import { getUniqueRefId, travellerKeywords } from './travellerReference';
import { arrivalLink, drawApplicationNumber, isTakenUp, type VisaBuild } from './visaBuild';

/** The rows of a group go through review together; one that the officers have decided on stays as it is. */
export function groupStatus(stored: Partial<VisaMovement> | null | undefined, { save, isGroupHandedIn }: VisaBuild): Status {
  const status = getVisaStatus(stored, null, save.isFinal);
  // Example: in a confirmed group that pays cash, a member whose status comes out as DRAFT gets
  // REVIEW, while one with another status keeps it.
  return isGroupHandedIn && isOneOf(status, VISA_STATUS_OBJ.DRAFT) ? VISA_STATUS_OBJ.REVIEW : status;
}

interface Member {
  row: VisaMovement;
  /** As the next save finds the member when writing the row failed. */
  retry: GroupMember;
}

async function memberRow(entry: GroupMember, profile: Profile | undefined, invoiceKey: string | null, build: VisaBuild): Promise<Member> {
  const { save, stored, services, stamp, headerKey, isFeeWaived, isPosted, shared } = build;
  const storedRow = findMember(stored.travellers, entry);
  // This must come before the upload and the drawing of a number: a member that is taken up gets
  // neither, and its stored row goes back unchanged.
  if (storedRow && isTakenUp(storedRow)) return { row: storedRow, retry: visaRowToMember(storedRow) };

  // Without a stored row, the entry of the earlier save still supplies the number, the authorship
  // and the link to the declaration.
  const previous = storedRow ?? findMember(save.groupMembers ?? [], entry);
  const traveller = profile ?? entry;
  const pictures = { photo: entry.photo ?? traveller.photo, passport: entry.passport ?? traveller.passport };
  const files = await uploadFormFiles({ refOtherDocumentsFiles: entry.refOtherDocumentsFiles, ...pictures }, services.uploadMultiFile);
  // The order of the spreads matters: `shared` holds the header's application number, visa and
  // documents, and the member's own values below have to replace them. Once the rows are posted,
  // neither the old key nor the old number is used again.
  const row: VisaMovement = {
    ...shared,
    ...mapFormToDetail(traveller),
    photo: files.photo,
    passport: files.passport,
    refOtherDocumentsFiles: files.refOtherDocumentsFiles,
    ...authorship(previous, stamp),
    key: (!isPosted && entry.visa_key) || services.createId(),
    headerKey,
    isHeader: false,
    isConfirmed: save.isFinal,
    application_no: (!isPosted && previous?.application_no) || (await drawApplicationNumber(save, services)),
    unique_ref_id: getUniqueRefId(traveller),
    keywords: travellerKeywords(traveller),
    status: groupStatus(previous, build),
    invoice_id: invoiceKey ?? previous?.invoice_id ?? null,
    ...arrivalLink(previous),
    visaOption: entry.visaOption ?? null,
    visaType: entry.visaType ?? null,
    qty: 1,
    ...visaAmounts(entry, isFeeWaived),
  };
  return { row, retry: visaRowToMember(undecided(row, previous)) };
}

/** A row for each member, in the form's order. The profile tells who they are, unless this device doesn't have it. */
export async function memberRows(invoiceKey: string | null, build: VisaBuild): Promise<Member[]> {
  const keys = build.members.map(({ profile_key }) => profile_key).filter((key): key is string => Boolean(key));
  const profiles = await build.services.getGroupMemberProfiles(keys);
  const rows: Member[] = [];
  // Members go strictly one after another, so rows keep the order of the entries. If one upload or
  // number fails, the whole call rejects and no rows come back.
  for (const entry of build.members) {
    const profile = profiles.find(({ key }) => key === entry.profile_key);
    rows.push(await memberRow(entry, profile, invoiceKey, build));
  }
  return rows;
}
