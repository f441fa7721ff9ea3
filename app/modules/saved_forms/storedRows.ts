import { getBackend } from '@/services/backend';
import type { Backend } from '@/services/backend/types';
import { choiceOf } from '@/shared/domain/applications/fixedVisa';
import { chosenApplication } from '@/shared/domain/declarations/travellerVisa';
import type { Edition } from '@/shared/domain/edition';
import type { GroupMember } from '@/shared/domain/forms/formValues';
import type { FormRows } from '@/shared/domain/saves/formSave';
import { findMemberVisa, mapMemberToState, memberToVisaMovement, visaRowToMember } from '@/shared/domain/groups/groupMembers';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import { inOrderOfEntry } from '@/shared/domain/travellers/groupTravellers';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Movement } from '@/shared/domain/records/movement';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf, STATUS_OBJ_V2, VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { choseEarlier, counter_options, isVisaOptionIn, no_application_options } from '@/shared/domain/visas/visaOptionSets';
import { isDraft, isRefused, lastDayOf } from '@/shared/domain/visas/visaProgress';
import { pickTruthy } from '@/shared/utilities/fields';
import { getVisaByArrivalKey } from './getVisaByArrivalKey';

const isOfGroup = (header: Movement, travellers: readonly Movement[]) => travellers.length > 1 || isOneOf(header.type, E_FORM_TYPE.GROUP);

/** The traveller whom the group's header names must stay the first one. */
const leaderFirst = <Row extends Movement>({ groupLeader }: Movement, rows: readonly Row[]): Row[] => {
  const travellers = inOrderOfEntry(rows);
  const isLeader = ({ profile_key }: Row) => profile_key === groupLeader?.key;
  return [...travellers.filter(isLeader), ...travellers.filter((row) => !isLeader(row))];
};

const { DRAFT, REJECTED } = VISA_STATUS_OBJ;

interface Declared {
  row: ArrivalMovement;
  visa: VisaMovement | null;
}

/**
 * Updates the visa in a declaration from the application, which can be changed in its own form. If the visa was refused or deleted, the traveller has
 * to choose another one, and a declaration that was refused with the visa becomes a draft again. `own` is the application that was made with the
 * declaration.
 */
async function withVisaNow(row: ArrivalMovement, own: VisaMovement | undefined, backend: Backend): Promise<Declared> {
  const { status, visaOption, visa_key } = row;
  const isChosen = choseEarlier(row);
  const visa = (isChosen ? (await chosenApplication(visaOption!, backend)).detail : own) ?? null;
  if (isOneOf(status, STATUS_OBJ_V2.ARRIVED)) return { row, visa };
  if (visa && !isRefused(visa)) {
    const decision = { ...pickTruthy(visa, 'status'), exp_visa_date_key: lastDayOf(visa) };
    return { row: { ...row, ...(isChosen ? { visaOption: { ...visaOption, ...decision } } : choiceOf(visa)) }, visa };
  }
  const isAwaited = isChosen || (visaOption && visa_key && !isVisaOptionIn(visaOption, no_application_options));
  const isMissing = isAwaited && isOneOf(status, DRAFT, REJECTED);
  return { row: visa || isMissing ? { ...row, status: DRAFT, visaOption: null, visaType: null } : row, visa };
}

/** While nobody can apply online, a visa from the counter has no application. One that names the declaration all the same was refused before. */
const hasNoApplication = ({ visaOption, visa_key }: ArrivalMovement): boolean => !visa_key && isVisaOptionIn(visaOption, counter_options);

/** Travellers who were added only in the form of the group's application. They are paid for with the others, so the declaration shows them too. */
const applyingAlone = (applied: readonly VisaMovement[], travellers: readonly GroupMember[], edition: Edition): GroupMember[] =>
  applied
    .filter((row) => !row.isHeader && isDraft(row) && !travellers.some(({ profile_key }) => profile_key === row.profile_key))
    .map((row) => ({ ...memberToVisaMovement(row, edition), visa_key: row.key, visaStatus: row.status, isConfirmed: false }));

/**
 * A group whose declaration was deleted elsewhere, as the next save of its open form writes it again: with everybody who still applies with the group.
 * `rows` are the records that the form knows, and `members` the group as it was stored.
 */
export async function groupToRestore(rows: FormRows, members: readonly GroupMember[]): Promise<FormRows> {
  const { edition, getVisaByHeaderKey } = await getBackend();
  const applied = rows.visaHeader ? await getVisaByHeaderKey(rows.visaHeader.key) : [];
  return { ...rows, groupMembers: [...members, ...applyingAlone(applied, members, edition)] };
}

/**
 * The stored records that the form of a declaration needs; null if the declaration was deleted, undefined if the server has never had it. A group's
 * declaration has members, and also the rows of its first traveller.
 */
export async function readDeclaration(headerKey: string): Promise<FormRows | null | undefined> {
  const backend = await getBackend();
  const { edition, getArrivalsByHeaderKey, getVisaByHeaderKey } = backend;
  const arrivals = await getArrivalsByHeaderKey(headerKey);
  if (arrivals.length === 0) return undefined;
  const present = arrivals.filter(({ isDeleted }) => !isDeleted);
  const header = present.find(({ isHeader }) => isHeader);
  if (!header) return null;
  const rows = present.filter(({ isHeader }) => !isHeader);

  const isGroup = isOfGroup(header, rows);
  const { visa_header_key } = header;
  // Declarations that were made elsewhere may not name their application.
  const unnamed = async () => (rows.every(hasNoApplication) ? [] : getVisaByArrivalKey(headerKey));
  const visas = visa_header_key ? await getVisaByHeaderKey(visa_header_key) : await unnamed();
  const visaOf = (row: ArrivalMovement) => visas.find(({ key, isHeader }) => (isGroup ? key === row.visa_key : !isHeader));
  const declared = await Promise.all(leaderFirst(header, rows).map((row) => withVisaNow(row, visaOf(row), backend)));
  const travellers = declared.map(({ row }) => row);
  const [first] = declared;
  const isDraftAgain = isOneOf(header.status, REJECTED) && travellers.some(({ status }) => isOneOf(status, DRAFT));
  const found = { arrivalHeader: isDraftAgain ? { ...header, status: DRAFT } : header, arrivalDetail: first?.row };
  const visaHeader = visas.find(({ isHeader }) => isHeader) ?? null;
  if (isGroup) {
    const stored = mapMemberToState(
      declared.map(({ row, visa }) => ({ arrival_member: row, visa_member: visa })),
      edition,
    );
    return { ...found, visaHeader, groupMembers: [...stored, ...applyingAlone(visas, travellers, edition)] };
  }
  // A refused traveller makes another application with the next save.
  const isGivenUp = isRefused(first?.visa) && isOneOf(first?.row.status, DRAFT);
  return { ...found, ...(isGivenUp ? { visaHeader: null, visaDetail: null } : { visaHeader, visaDetail: first?.visa ?? null }) };
}

/** The stored records that the form of a visa application needs. For a group, refused travellers are left out, except the one with `wantedKey`. */
export async function readApplication(headerKey: string, wantedKey?: string): Promise<FormRows | null | undefined> {
  const { getVisaByHeaderKey, getVisaByKey } = await getBackend();
  const [visaHeader, rows] = await Promise.all([getVisaByKey(headerKey), getVisaByHeaderKey(headerKey)]);
  if (!visaHeader) return undefined;
  if (visaHeader.isDeleted) return null;
  const travellers = leaderFirst(
    visaHeader,
    rows.filter(({ isHeader }) => !isHeader),
  );
  if (!isOfGroup(visaHeader, travellers)) return { visaHeader, visaDetail: travellers[0] };
  // Somebody who has applied again has two rows, but is listed only once.
  const members = travellers.filter((row) => row.key === wantedKey || findMemberVisa(travellers, { profile_key: row.profile_key }) === row);
  return { visaHeader, groupMembers: (members.length > 0 ? members : travellers).map(visaRowToMember) };
}
