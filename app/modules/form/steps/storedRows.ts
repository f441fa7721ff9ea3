import { getBackend } from '@/services/backend';
import type { Backend } from '@/services/backend/types';
import { chosenApplication } from '@/shared/domain/builders/arrivalVisa';
import type { FormRows } from '@/shared/domain/builders/formSave';
import { findMemberVisa, mapMemberToState, visaRowToMember } from '@/shared/domain/builders/groupMembers';
import { E_FORM_TYPE } from '@/shared/domain/formChoices';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Movement } from '@/shared/domain/records/movement';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf, VISA_STATUS_OBJ } from '@/shared/domain/statuses';
import { fullName } from '@/shared/domain/travellerNames';
import { isRefused, lastDayOf } from '@/shared/domain/visaProgress';
import { getVisaByArrivalKey } from './getVisaByArrivalKey';

const isOfGroup = (header: Movement, travellers: readonly Movement[]) => travellers.length > 1 || isOneOf(header.type, E_FORM_TYPE.GROUP);

/** The header names the first of a group: they stay the first. The others come by their names. */
const leaderFirst = <Row extends Movement & TravellerDetail>({ groupLeader }: Movement, travellers: readonly Row[]): Row[] => {
  const isLeader = ({ profile_key }: Row) => profile_key === groupLeader?.key;
  const others = travellers.filter((row) => !isLeader(row)).sort((one, other) => fullName(one).localeCompare(fullName(other)));
  return [...travellers.filter(isLeader), ...others];
};

const { DRAFT, REJECTED } = VISA_STATUS_OBJ;

/**
 * Whoever's visa was refused, or is gone, chooses it anew while they still can: what was refused
 * with it is a draft again. `own` is the application that the declaration made itself.
 */
async function withStandingVisa(row: ArrivalMovement, own: VisaMovement | undefined, backend: Backend): Promise<ArrivalMovement> {
  if (!isOneOf(row.status, DRAFT, REJECTED)) return row;
  const isChosen = Boolean(row.visaOption?.visaHeaderKey);
  const visa = isChosen ? (await chosenApplication(row.visaOption!, backend)).detail : own;
  const isStanding = visa ? !isRefused(visa) : !isChosen;
  if (!isStanding) return { ...row, status: DRAFT, visaOption: null, visaType: null };
  // It may have been granted since.
  return isChosen ? { ...row, visaOption: { ...row.visaOption, exp_visa_date_key: lastDayOf(visa) } } : row;
}

/**
 * What a form needs of a stored declaration: null when it is deleted, undefined when the server
 * has never had it. That of a group has members; its first traveller stands beside them.
 */
export async function readDeclaration(headerKey: string): Promise<FormRows | null | undefined> {
  const backend = await getBackend();
  const { edition, getArrivalsByHeaderKey, getVisaByHeaderKey } = backend;
  const [arrivals, applied] = await Promise.all([getArrivalsByHeaderKey(headerKey), getVisaByArrivalKey(headerKey)]);
  if (arrivals.length === 0) return undefined;
  const present = arrivals.filter(({ isDeleted }) => !isDeleted);
  const header = present.find(({ isHeader }) => isHeader);
  if (!header) return null;
  const rows = present.filter(({ isHeader }) => !isHeader);

  const isGroup = isOfGroup(header, rows);
  // Applications that members made before belong to the declaration too, but not to the group.
  const visas = isGroup && header.visa_header_key ? await getVisaByHeaderKey(header.visa_header_key) : applied;
  const visaOf = (row: ArrivalMovement) => visas.find(({ key, isHeader }) => (isGroup ? key === row.visa_key : !isHeader));
  const travellers = leaderFirst(header, await Promise.all(rows.map((row) => withStandingVisa(row, visaOf(row), backend))));
  const [first] = travellers;
  const isDraftAgain = isOneOf(header.status, REJECTED) && travellers.some(({ status }) => isOneOf(status, DRAFT));
  const found = { arrivalHeader: isDraftAgain ? { ...header, status: DRAFT } : header, arrivalDetail: first };
  const visaHeader = visas.find(({ isHeader }) => isHeader) ?? null;
  if (isGroup) {
    const pairs = travellers.map((arrival_member) => ({ arrival_member, visa_member: visaOf(arrival_member) }));
    return { ...found, visaHeader, groupMembers: mapMemberToState(pairs, edition) };
  }
  const visaDetail = (first && visaOf(first)) ?? null;
  // The next save makes another application.
  const isGivenUp = isRefused(visaDetail) && isOneOf(first?.status, DRAFT);
  return { ...found, ...(isGivenUp ? { visaHeader: null, visaDetail: null } : { visaHeader, visaDetail }) };
}

/** The same of a visa application. Of a group, whoever was refused is left out, unless they are the one who is wanted. */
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
  // Whoever has applied again is there once.
  const members = travellers.filter((row) => row.key === wantedKey || findMemberVisa(travellers, { profile_key: row.profile_key }) === row);
  return { visaHeader, groupMembers: (members.length > 0 ? members : travellers).map(visaRowToMember) };
}
