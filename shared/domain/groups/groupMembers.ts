import { keysOf, pickOrNull } from '@/shared/utilities/fields';
import { isForOtherPassport } from '../travellers/travellerReference';
import { toProfileParams } from '../travellers/travellerShapes';
import { type ArrivalMovement, DECLARED } from '../records/arrival';
import type { VisaMovement } from '../records/visa';
import { hasArrived, isOneOf, STATUS_OBJ_V2 } from '../statuses/statuses';
import { isHandedIn, isRefused } from '../visas/visaProgress';
import { toVisaTypeObj } from '../visas/visaShapes';
import type { Edition } from '../edition';
import type { FormSave } from '../saves/formSave';
import type { FormValues, GroupMember } from '../forms/formValues';

const { DELETED, PENDING, REJECTED } = STATUS_OBJ_V2;

/** Whether a member, or one of their rows, was handed in and wasn't refused. */
const counts = ({ arrivalStatus, visaStatus, status }: GroupMember): boolean =>
  [arrivalStatus, visaStatus, status].some((state) => state && !isOneOf(state, DELETED, PENDING, REJECTED));

/**
 * Finds a traveller by their profile. What was handed in is only for the passport that it names, so whoever is selected again with another passport is
 * a new member. Whoever has arrived stays the same member with any passport.
 */
export const findMember = <Member extends GroupMember>(members: readonly Member[], traveller: GroupMember): Member | undefined =>
  members.find((member) => member.profile_key === traveller.profile_key && (hasArrived(member) || !counts(member) || !isForOtherPassport(member, traveller)));

/** A member's row of the group's application. Whoever was refused, or wants another visa, applies with a new row beside the earlier one. */
export function findMemberVisa(rows: readonly VisaMovement[], member: GroupMember): VisaMovement | undefined {
  const theirs = rows.filter((row) => !isRefused(row) && findMember([row], member));
  return rows.find(({ key }) => key === member.visa_key) ?? theirs.find((row) => !isHandedIn(row)) ?? theirs.at(-1);
}

/**
 * Whether a member can still travel with another passport. A visa that was handed in is for the passport that it names. After the group's declaration
 * was handed in, the same is true of members who need no visa.
 */
export function followsProfile({ arrival_key, visaStatus: status }: GroupMember, isGroupHandedIn: boolean): boolean {
  if (status) return !isHandedIn({ status }) || isRefused({ status });
  return !isGroupHandedIn || !arrival_key;
}

const { ACTIVE, ARRIVED, IN_REVIEW, SUBMITTED } = STATUS_OBJ_V2;

/** Whether a member was handed in with the group's declaration and wasn't refused. */
export const isMemberHandedIn = ({ arrivalStatus }: GroupMember): boolean => isOneOf(arrivalStatus, ACTIVE, ARRIVED, IN_REVIEW, SUBMITTED);

/**
 * Whether the form no longer asks a member about their visa: the member was handed in with it, or the officers have their row of the group's
 * application. A visa that the member only chose from earlier applications has no such row and can be given up again.
 */
export const isVisaSettled = (member: GroupMember): boolean => {
  const visa = { status: member.visaStatus };
  return isMemberHandedIn(member) || (Boolean(member.visa_key) && isHandedIn(visa) && !isRefused(visa));
};

/**
 * How far the visa of a member has come who may have chosen another one since. That makes another application, which no officer has seen yet, also
 * where it is for the same kind of visa as an earlier application.
 */
export function statusAfterChoice({ visaOption }: GroupMember, former: GroupMember | undefined): GroupMember['visaStatus'] {
  const isSame = (['key', 'visaHeaderKey'] as const).every((name) => (former?.visaOption?.[name] ?? null) === (visaOption?.[name] ?? null));
  return isSame ? former?.visaStatus : null;
}

/** Whether a member was refused with the group's declaration and hasn't chosen another visa. */
export const isLeftRefused = ({ visaStatus, visaOption }: GroupMember): boolean => isRefused({ status: visaStatus }) && !visaOption;

/**
 * Compares the members in the form with those of the last save. Tells who is in the group now, each with the keys of their stored rows, and who was
 * removed.
 */
export function splitMembers({ form, groupMembers: known = [] }: Pick<FormSave, 'form' | 'groupMembers'>): { members: GroupMember[]; removed: GroupMember[] } {
  const present = form.members ?? known;
  const former = present.map((member) => findMember(known, member));
  return {
    members: present.map((member, place) => ({
      ...member,
      arrival_key: former[place]?.arrival_key,
      visa_key: former[place]?.visa_key,
      visaStatus: statusAfterChoice(member, former[place]),
    })),
    removed: known.filter((member) => !former.includes(member)),
  };
}

const declaredAnswers = (source: FormValues, edition: Edition) => ({
  ...pickOrNull(source, ...keysOf(DECLARED)),
  visaOption: source.visaOption,
  visaType: toVisaTypeObj(source.visaType, edition),
  refOtherDocumentsFiles: source.refOtherDocumentsFiles ?? [],
  declarationAnswers: source.declarationAnswers ?? [],
  goodDeclarations: source.goodDeclarations ?? [],
});

/** The group knows its members by the keys of their profiles. A `key` of the member's own would be taken for the key of a record. */
function travellerOf(form: FormValues): GroupMember {
  const { key: _, ...traveller } = toProfileParams(form);
  return traveller;
}

/** What the form of a declaration's member hands back to the group's form. */
export const memberToArrivalMovement = (form: FormValues, edition: Edition): GroupMember => ({ ...travellerOf(form), ...declaredAnswers(form, edition) });

/** What the form of a visa application's member hands back to the group's form. */
export const memberToVisaMovement = (form: FormValues, edition: Edition): GroupMember => ({
  ...travellerOf(form),
  visaOption: form.visaOption,
  visaType: toVisaTypeObj(form.visaType, edition),
  refOtherDocumentsFiles: form.refOtherDocumentsFiles ?? [],
});

/** The members of a declaration that is stored or was just saved. */
export const mapMemberToState = (
  pairs: readonly { arrival_member: ArrivalMovement; visa_member?: VisaMovement | null }[] | null | undefined,
  edition: Edition,
): GroupMember[] =>
  (pairs ?? []).map(({ arrival_member, visa_member }) => {
    // The group neither changes nor deletes an application that the traveller had made before, nor a refused one.
    const isGroups = visa_member?.headerKey === arrival_member.visa_header_key && !isRefused(visa_member);
    return {
      ...memberToArrivalMovement(arrival_member, edition),
      // A refused member has to choose another visa.
      ...(isRefused(visa_member) && { visaOption: null, visaType: null }),
      // Without a visa row, the documents come from the member's row of the declaration, which has the group's documents.
      refOtherDocumentsFiles: visa_member?.refOtherDocumentsFiles ?? arrival_member.refOtherDocumentsFiles ?? [],
      arrival_key: arrival_member.key,
      visa_key: (isGroups && visa_member?.key) || null,
      visaStatus: visa_member?.status ?? null,
      arrivalStatus: arrival_member.status ?? null,
      qty: visa_member?.qty ?? null,
      price: visa_member?.price ?? null,
      fee: visa_member?.fee ?? null,
      total_amount: visa_member?.total_amount ?? null,
    };
  });

/** A member of a visa application that is stored or was just saved. */
export const visaRowToMember = (row: VisaMovement): GroupMember => ({ ...row, visa_key: row.key, visaStatus: row.status ?? null });
