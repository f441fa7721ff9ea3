import { isHandedIn } from '../visas/visaProgress';
import { keysOf, pickPresent } from '@/shared/utilities/fields';
import { CUSTOMS, HEALTH, HELD_VISA } from '../records/arrival';
import { CONTACT_ANSWERS } from '../records/traveller';
import type { GroupMember } from '../forms/formValues';
import { findMember } from './groupMembers';

/** Several forms and devices can change the same group. The changes of each are laid over the members that are stored by then. */

type Members = readonly GroupMember[];
type Fields = readonly (keyof GroupMember)[];

const VISA: Fields = ['visaOption', 'visaType'];

/** What members answer for themselves. Answers in one inner list belong together. */
const ANSWERS: readonly Fields[] = [VISA, ['refOtherDocumentsFiles'], keysOf(HEALTH), keysOf(CUSTOMS), keysOf(HELD_VISA), ...CONTACT_ANSWERS];

/** Only the stored rows know these fields. */
const KNOWN_BY_ROWS: Fields = ['arrival_key', 'arrivalStatus', 'visa_key', 'visaStatus'];

/** The fields of a member that a later merge has to compare. */
export const comparedAnswers = (member: GroupMember): GroupMember => pickPresent(member, 'profile_key', 'visaStatus', ...ANSWERS.flat());

/** Tells the choices of visas apart. */
export const visaChoiceId = ({ profile_key, visaOption, visaType }: GroupMember) =>
  [profile_key, visaOption?.visaHeaderKey ?? visaOption?.key, visaType?.key].join();

/** Of a visa only the choice is compared: the price can change without anybody's doing. */
const textOf = (member: GroupMember, fields: Fields) => (fields === VISA ? visaChoiceId(member) : JSON.stringify(fields.map((field) => member[field] ?? null)));

function mergeMember(stored: GroupMember, changed: GroupMember, former: GroupMember): GroupMember {
  // Nobody changes a visa that was handed in in the meantime.
  const isLate = isHandedIn({ status: stored.visaStatus }) && !isHandedIn({ status: former.visaStatus });
  const typed: readonly string[] = changed.typed ?? [];
  // Somebody may have typed the former answer again. Then it differs from what a save brought to the server that seemed to fail.
  const isTyped = (fields: Fields) => textOf(changed, fields) !== textOf(former, fields) || fields.some((field) => typed.includes(field));
  const isTheirs = (fields: Fields) => !isTyped(fields) && textOf(stored, fields) !== textOf(former, fields);
  const others = ANSWERS.filter((fields) => (fields === VISA && isLate) || isTheirs(fields)).flat();
  const taken = Object.fromEntries([...others, ...KNOWN_BY_ROWS].map((field) => [field, stored[field]]));
  return { ...changed, ...taken };
}

/**
 * Joins the group on the server (`stored`) with the changes made here (`changed`). `former` is the group before these changes: it shows who was added
 * or removed here, and who elsewhere. `tried` are the members of a save that may or may not have reached the server.
 */
export function mergeMembers(stored: Members, changed: Members, former: Members, tried: Members = []): GroupMember[] {
  const present = changed.flatMap((member) => {
    const [now, before] = [findMember(stored, member), findMember(former, member)];
    if (now && before) return mergeMember(now, member, before);
    // Somebody else may have handed the member in with an earlier passport.
    return now || !before ? member : (stored.find(({ profile_key }) => profile_key === member.profile_key) ?? []);
  });
  const newcomers = stored.filter((member) => ![changed, former, tried].some((members) => findMember(members, member)));
  return [...present, ...newcomers];
}

/** Whether there are other travellers now, or other visas: then the amounts and the records to hand in change. */
export function isOtherGroup(stored: Members, former: Members): boolean {
  const before = new Set(former.map(visaChoiceId));
  return stored.length !== former.length || stored.some((member) => !before.has(visaChoiceId(member)));
}
