import { isNo, isYes } from '@/shared/domain/forms/formChoices';
import type { FormValues, GroupMember } from '@/shared/domain/forms/formValues';
import { CUSTOMS } from '@/shared/domain/records/arrival';
import { yesNo } from '@/shared/domain/records/fields';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { choseEarlier, exist_visa_options, isVisaOptionIn } from '@/shared/domain/visas/visaOptionSets';
import { keysOf, pickPresent, withoutNulls } from '@/shared/utilities/fields';

/** A group answers common questions only once: the form of the next member starts with the answers of earlier members. */

const hasSamePassport = (one: TravellerDetail, other: TravellerDetail): boolean =>
  one.nationality?.key === other.nationality?.key && one.passportType?.key === other.passportType?.key;

/** A visa that somebody holds or has applied for earlier belongs to them only, and so do the letters for a new visa. */
function sharableVisa(member: GroupMember): FormValues {
  if (choseEarlier(member) || isVisaOptionIn(member.visaOption, exist_visa_options)) return {};
  const { visaOption, visaType } = member;
  // The visa of the next member ends on another day.
  return { visaType, visaOption: visaOption && { ...visaOption, exp_visa_date_key: undefined } };
}

const CUSTOMS_QUESTIONS = keysOf(CUSTOMS).filter((field) => CUSTOMS[field] === yesNo);

/** Only answers of "no" are copied: an illness or goods belong to one person. Each member confirms their own answers. */
function declarationOf(member: GroupMember): FormValues {
  const { declarationAnswers } = member;
  const hasGoods = CUSTOMS_QUESTIONS.some((field) => isYes(member[field]));
  return {
    ...(declarationAnswers?.every(({ answer }) => isNo(answer)) && { declarationAnswers }),
    ...(!hasGoods && pickPresent(member, ...CUSTOMS_QUESTIONS)),
  };
}

/** The visa of the last member with the same kind of passport, for a traveller who has no visa yet. */
export const sharedVisa = (members: readonly GroupMember[], traveller: TravellerDetail): FormValues =>
  withoutNulls(sharableVisa(members.findLast((member) => hasSamePassport(member, traveller)) ?? {}));

/** The answers that the last member declared. */
export const sharedDeclaration = (members: readonly GroupMember[]): FormValues => withoutNulls(declarationOf(members.at(-1) ?? {}));
