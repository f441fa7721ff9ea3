import { isHandedIn } from '../visas/visaProgress';
import { keysOf, pickPresent } from '@/shared/utilities/fields';
import { CUSTOMS, HEALTH, HELD_VISA } from '../records/arrival';
import type { GroupMember } from '../forms/formValues';
import { findMember } from './groupMembers';

/** Several forms and devices change one group. What each of them has changed is laid over what is stored by now. */

type Members = readonly GroupMember[];
type Fields = readonly (keyof GroupMember)[];

const VISA: Fields = ['visaOption', 'visaType'];

/** What members answer for themselves, by what belongs together. */
const ANSWERS: readonly Fields[] = [VISA, ['refOtherDocumentsFiles'], keysOf(HEALTH), keysOf(CUSTOMS), keysOf(HELD_VISA)];

/** What only the stored rows know. */
const KNOWN_BY_ROWS: Fields = ['arrival_key', 'arrivalStatus', 'visa_key', 'visaStatus'];

/** The fields of a member that a later merge compares. */
export const comparedAnswers = (member: GroupMember): GroupMember => pickPresent(member, 'profile_key', 'visaStatus', ...ANSWERS.flat());

const visaOf = ({ profile_key, visaOption, visaType }: GroupMember) => [profile_key, visaOption?.visaHeaderKey ?? visaOption?.key, visaType?.key].join();

/** Of a visa only the choice is compared: its price can change without anybody's doing. */
const textOf = (member: GroupMember, fields: Fields) => (fields === VISA ? visaOf(member) : JSON.stringify(fields.map((field) => member[field] ?? null)));

function mergeMember(stored: GroupMember, changed: GroupMember, former: GroupMember): GroupMember {
  // Nobody changes a visa that was handed in meanwhile.
  const isLate = isHandedIn({ status: stored.visaStatus }) && !isHandedIn({ status: former.visaStatus });
  const isTheirs = (fields: Fields) => textOf(changed, fields) === textOf(former, fields) && textOf(stored, fields) !== textOf(former, fields);
  const others = ANSWERS.filter((fields) => (fields === VISA && isLate) || isTheirs(fields)).flat();
  const taken = Object.fromEntries([...others, ...KNOWN_BY_ROWS].map((field) => [field, stored[field]]));
  return { ...changed, ...taken };
}

/**
 * Joins the group as the server has it (`stored`) with the changes made here (`changed`). `former` is
 * the group before these changes: it tells who was added or removed here, and who elsewhere. `tried`
 * are the members of a save that may or may not have reached the server.
 */
export function mergeMembers(stored: Members, changed: Members, former: Members, tried: Members = []): GroupMember[] {
  const present = changed.flatMap((member) => {
    const [now, before] = [findMember(stored, member), findMember(former, member)];
    if (now && before) return mergeMember(now, member, before);
    return now || !before ? member : [];
  });
  const newcomers = stored.filter((member) => ![changed, former, tried].some((members) => findMember(members, member)));
  return [...present, ...newcomers];
}

/** Whether other people travel, or with other visas: that changes what is paid and handed in. */
export function isOtherGroup(stored: Members, former: Members): boolean {
  const before = new Set(former.map(visaOf));
  return stored.length !== former.length || stored.some((member) => !before.has(visaOf(member)));
}
