import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import { isMemberHandedIn } from '@/shared/domain/groups/groupMembers';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import type { DayKey } from '@/shared/domain/records/values';
import { hasArrived, isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { countryWithCode, fullName, plainName } from '@/shared/domain/travellers/travellerNames';
import { visaOptionText } from '@/shared/domain/visas/visaOptions';
import { free_visa_options, isVisaOptionIn } from '@/shared/domain/visas/visaOptionSets';
import { type LanguageCode, strings, withColon } from '@/shared/i18n/catalogue';

/** Whether the declaration was handed in, and its day of arrival is over. Whoever was refused can still choose another visa. */
export const isExpired = ({ status, dateArrivalKey }: ArrivalMovement, expire_date_key: DayKey = 0): boolean =>
  isMemberHandedIn({ arrivalStatus: status }) && (dateArrivalKey ?? 0) < expire_date_key;

/**
 * The actions that the menu of a declaration doesn't offer: nobody edits one that was used, has expired or needs a new one in its place, or deletes one that
 * was handed in. Whoever was refused edits theirs to choose another visa.
 */
export function menuLocks(row: ArrivalMovement, { expired = false, isReplaced = false }) {
  return {
    disable_edit: expired || isReplaced || hasArrived(row),
    disable_delete: hasArrived(row) || (!expired && !isOneOf(row.status, STATUS_OBJ_V2.PENDING)),
    disable_copy: isOneOf(row.type, E_FORM_TYPE.GROUP),
  };
}

/** The type of the visa that the traveller applies for, else the name of their visa option. */
function visaText({ visaType, visaOption }: ArrivalMovement, language: LanguageCode): string {
  if (visaType && !isVisaOptionIn(visaOption, free_visa_options)) return `${withColon(strings('VisaType'))}${visaType.code ?? ''}`;
  return visaOption ? visaOptionText(visaOption, language) : '';
}

/** The properties that the cards of both editions get. */
export interface CardFaceProps {
  item: ArrivalMovement;
  expired: boolean;
  /** Whether the declaration's page has a code that somebody still needs at the border. */
  hasCode: boolean;
  /** The members of a group who aren't ready for the border. */
  late: readonly ArrivalMovement[];
}

/** The group's own name, or else the traveller's name. */
export const nameOf = ({ type, groupName, groupLeader, ...row }: ArrivalMovement): string =>
  (isOneOf(type, E_FORM_TYPE.GROUP) && groupName) || fullName(groupLeader ?? row);

/** The traveller, and the texts of a card. */
export function cardFacts(row: ArrivalMovement, language: LanguageCode) {
  const traveller: TravellerDetail = row.groupLeader ?? row;
  const isGroup = isOneOf(row.type, E_FORM_TYPE.GROUP);
  const { nationality, passportType } = traveller;
  return {
    traveller,
    isGroup,
    name: nameOf(row),
    country: countryWithCode(nationality, language),
    passportType: plainName(passportType, language),
    visa: visaText(row, language),
  };
}
