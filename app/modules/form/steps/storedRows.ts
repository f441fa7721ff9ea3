import { getBackend } from '@/services/backend';
import type { Backend } from '@/services/backend/types';
import { chosenApplication } from '@/shared/domain/builders/arrivalVisa';
import type { FormRows } from '@/shared/domain/builders/formSave';
import { mapMemberToState, visaRowToMember } from '@/shared/domain/builders/groupMembers';
import { E_FORM_TYPE } from '@/shared/domain/formChoices';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Movement } from '@/shared/domain/records/movement';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { isOneOf, VISA_STATUS_OBJ } from '@/shared/domain/statuses';
import { fullName } from '@/shared/domain/travellerNames';
import { getVisaByArrivalKey } from './getVisaByArrivalKey';

const isOfGroup = (header: Movement, travellers: readonly Movement[]) => travellers.length > 1 || isOneOf(header.type, E_FORM_TYPE.GROUP);

/** The header names the first of a group: they stay the first. The others come by their names. */
const leaderFirst = <Row extends Movement & TravellerDetail>({ groupLeader }: Movement, travellers: readonly Row[]): Row[] => {
  const isLeader = ({ profile_key }: Row) => profile_key === groupLeader?.key;
  const others = travellers.filter((row) => !isLeader(row)).sort((one, other) => fullName(one).localeCompare(fullName(other)));
  return [...travellers.filter(isLeader), ...others];
};

/** Whoever chose an application that was refused since, or is gone, chooses their visa anew while they still can. */
async function withStandingVisa(row: ArrivalMovement, backend: Backend): Promise<ArrivalMovement> {
  const { DRAFT, REJECTED } = VISA_STATUS_OBJ;
  if (!row.visaOption?.visaHeaderKey || !isOneOf(row.status, DRAFT)) return row;
  const { detail } = await chosenApplication(row.visaOption, backend);
  return detail && !isOneOf(detail.status, REJECTED) ? row : { ...row, visaOption: null, visaType: null };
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
  const arrivalHeader = present.find(({ isHeader }) => isHeader);
  if (!arrivalHeader) return null;
  const rows = await Promise.all(present.filter(({ isHeader }) => !isHeader).map((row) => withStandingVisa(row, backend)));
  const travellers = leaderFirst(arrivalHeader, rows);

  const isGroup = isOfGroup(arrivalHeader, travellers);
  // Applications that members made before belong to the declaration too, but not to the group.
  const visas = isGroup && arrivalHeader.visa_header_key ? await getVisaByHeaderKey(arrivalHeader.visa_header_key) : applied;
  const pairs = travellers.map((arrival_member) => ({ arrival_member, visa_member: visas.find(({ key }) => key === arrival_member.visa_key) }));
  return {
    arrivalHeader,
    arrivalDetail: travellers[0],
    visaHeader: visas.find(({ isHeader }) => isHeader) ?? null,
    ...(isGroup ? { groupMembers: mapMemberToState(pairs, edition) } : { visaDetail: visas.find(({ isHeader }) => !isHeader) ?? null }),
  };
}

/** The same of a visa application. */
export async function readApplication(headerKey: string): Promise<FormRows | null | undefined> {
  const { getVisaByHeaderKey, getVisaByKey } = await getBackend();
  const [visaHeader, rows] = await Promise.all([getVisaByKey(headerKey), getVisaByHeaderKey(headerKey)]);
  if (!visaHeader) return undefined;
  if (visaHeader.isDeleted) return null;
  const travellers = leaderFirst(
    visaHeader,
    rows.filter(({ isHeader }) => !isHeader),
  );
  return isOfGroup(visaHeader, travellers) ? { visaHeader, groupMembers: travellers.map(visaRowToMember) } : { visaHeader, visaDetail: travellers[0] };
}
