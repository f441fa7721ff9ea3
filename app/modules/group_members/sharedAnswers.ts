import { isNo, isYes } from '@/shared/domain/forms/formChoices';
import type { FormValues, GroupMember } from '@/shared/domain/forms/formValues';
import { known } from '@/shared/domain/forms/reopenedForms';
import { CUSTOMS } from '@/shared/domain/records/arrival';
import { yesNo } from '@/shared/domain/records/fields';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { keysOf, pickPresent } from '@/shared/utilities/fields';

/** What a group has in common is asked once: the next member begins with the answers of those before. */

const hasSamePassport = (one: TravellerDetail, other: TravellerDetail): boolean =>
  one.nationality?.key === other.nationality?.key && one.passportType?.key === other.passportType?.key;

/** A visa that was applied for before belongs to one traveller alone, and so do the letters for a new one. */
const visaOf = ({ visaOption, visaType }: GroupMember): FormValues => (visaOption?.visaHeaderKey ? {} : { visaOption, visaType });

const CUSTOMS_QUESTIONS = keysOf(CUSTOMS).filter((field) => CUSTOMS[field] === yesNo);

/** Only answers of "no" are taken over: an illness or goods belong to one person, and each member confirms their own. */
function declarationOf(member: GroupMember): FormValues {
  const { declarationAnswers } = member;
  const hasGoods = CUSTOMS_QUESTIONS.some((field) => isYes(member[field]));
  return {
    ...(declarationAnswers?.every(({ answer }) => isNo(answer)) && { declarationAnswers }),
    ...(!hasGoods && pickPresent(member, ...CUSTOMS_QUESTIONS)),
  };
}

/** The visa of the last member with such a passport, for a traveller who has none. */
export const sharedVisa = (members: readonly GroupMember[], traveller: TravellerDetail): FormValues =>
  known(visaOf(members.findLast((member) => hasSamePassport(member, traveller)) ?? {}));

/** What the last member has declared. */
export const sharedDeclaration = (members: readonly GroupMember[]): FormValues => known(declarationOf(members.at(-1) ?? {}));
