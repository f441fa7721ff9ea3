import type { Profile } from '../records/traveller';
import type { VisaMovement } from '../records/visa';
import { getVisaStatus } from '../statusRules';
import { isOneOf, type Status, VISA_STATUS_OBJ } from '../statuses';
import { mapFormToDetail } from '../travellerForms';
import { visaAmounts } from './amounts';
import { authorship } from './authorship';
import { uploadFormFiles } from './formUploads';
import { getUniqueRefId, travellerKeywords } from './travellerReference';
import { arrivalLink, drawApplicationNumber, type MemberEntry, type VisaBuild } from './visaBuild';

/** The rows of a group go through review together; one that the officers have decided on stays as it is. */
export function groupStatus(stored: MemberEntry | null | undefined, { save, isGroupHandedIn }: VisaBuild): Status {
  const status = getVisaStatus(stored, null, save.isFinal);
  return isGroupHandedIn && isOneOf(status, VISA_STATUS_OBJ.DRAFT) ? VISA_STATUS_OBJ.REVIEW : status;
}

async function memberRow(
  entry: MemberEntry,
  profile: Profile | undefined,
  invoiceKey: string | null,
  build: VisaBuild,
): Promise<VisaMovement> {
  const { save, services, stamp, headerKey, isFeeWaived, isPosted, shared } = build;
  const stored = entry.isHeader === false ? entry : null;
  const traveller = profile ?? entry;
  const pictures = { photo: entry.photo ?? traveller.photo, passport: entry.passport ?? traveller.passport };
  const files = await uploadFormFiles({ refOtherDocumentsFiles: entry.refOtherDocumentsFiles, ...pictures }, services.uploadMultiFile);
  return {
    ...shared,
    ...mapFormToDetail(traveller),
    photo: files.photo,
    passport: files.passport,
    refOtherDocumentsFiles: files.refOtherDocumentsFiles,
    ...authorship(stored, stamp),
    key: (!isPosted && stored?.key) || services.createId(),
    headerKey,
    isHeader: false,
    isConfirmed: save.isFinal,
    application_no: (!isPosted && entry.application_no) || (await drawApplicationNumber(save, services)),
    unique_ref_id: stored?.unique_ref_id || getUniqueRefId(traveller),
    keywords: travellerKeywords(traveller),
    status: groupStatus(stored, build),
    invoice_id: invoiceKey ?? stored?.invoice_id ?? null,
    ...arrivalLink(stored),
    visaOption: entry.visaOption ?? null,
    visaType: entry.visaType ?? null,
    qty: 1,
    ...visaAmounts(entry.visaType, isFeeWaived),
  };
}

/** A row for each member, in the form's order. The profile tells who they are, unless this device doesn't have it. */
export async function memberRows(invoiceKey: string | null, build: VisaBuild): Promise<VisaMovement[]> {
  const { groupMembers } = build.save;
  const keys = groupMembers.map(({ profile_key }) => profile_key).filter((key): key is string => Boolean(key));
  const profiles = await build.services.getGroupMemberProfiles(keys);
  const rows: VisaMovement[] = [];
  for (const entry of groupMembers) {
    const profile = profiles.find(({ key }) => key === entry.profile_key);
    rows.push(await memberRow(entry, profile, invoiceKey, build));
  }
  return rows;
}
