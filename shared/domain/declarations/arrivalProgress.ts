import { E_FORM_TYPE } from '../forms/formChoices';
import type { FormValues } from '../forms/formValues';
import { groupState } from '../groups/groupState';
import type { ArrivalMovement } from '../records/arrival';
import type { Nothing } from '../records/values';
import type { VisaMovement } from '../records/visa';
import { getArrivalStatus } from '../saves/statusRules';
import { isOneOf, type Status, STATUS_OBJ_V2, VISA_STATUS_OBJ } from '../statuses/statuses';
import { choseEarlier } from '../visas/visaOptionSets';
import { isDecided, isGranted, isHandedIn, isInReview, isRefused, statusesOf } from '../visas/visaProgress';

/** How far a declaration and its application have come after a save. */

const { ACTIVE, IN_REVIEW, PENDING, REJECTED } = STATUS_OBJ_V2;
const { DRAFT } = VISA_STATUS_OBJ;

/**
 * Whether a declaration was filled in to its end, so that it is handed in as soon as its visa is. One traveller has confirmed it; a group has reached the
 * last question. Where the day of arrival was changed with the visa, the day of departure is asked for again.
 */
export const isComplete = ({ dateDoreduruDeparture, isConfirmed, type, lastCity }: ArrivalMovement): boolean =>
  Boolean(dateDoreduruDeparture && (isConfirmed || (isOneOf(type, E_FORM_TYPE.GROUP) && lastCity)));

/** The form with the officers' latest decision, which may have come after the traveller chose the application. */
const withDecision = (form: FormValues, visa: VisaMovement | null): FormValues =>
  choseEarlier(form) && visa ? { ...form, visaOption: { ...form.visaOption, status: visa.status } } : form;

/**
 * The status of a traveller's declaration. A declaration starts again when the traveller has another visa: after a refusal, or with a new passport. Where
 * the visa was paid for before the declaration is confirmed, the declaration waits only for the officers.
 */
export function travellerState(
  previous: ArrivalMovement | Nothing,
  { visa, visaKey }: { visa: VisaMovement | null; visaKey: string | null },
  form: FormValues,
  isFinal: boolean,
): Status {
  // The declaration waited for the officers' decision, or its form was still open when they decided.
  const isAwaited = isOneOf(previous?.status, IN_REVIEW) || (isFinal && isOneOf(previous?.status, PENDING));
  if (isAwaited && isDecided(visa)) return isGranted(visa) ? ACTIVE : REJECTED;
  const isAnew = isOneOf(previous?.status, ACTIVE, IN_REVIEW, REJECTED) && (previous?.visa_key ?? null) !== visaKey;
  // A declaration that was handed in stays so with another visa that the traveller has.
  const isExchange = isAnew && choseEarlier(form) && !isOneOf(previous?.status, REJECTED);
  const status = getArrivalStatus(isAnew ? null : previous, visa, withDecision(form, visa), isFinal || isExchange);
  return isFinal && isOneOf(status, PENDING) && isInReview(visa) ? IN_REVIEW : status;
}

type States = readonly (Status | Nothing)[];

/** How far a group's declaration has come. Those who still have to pay don't hold up the others: it waits for them only while nobody is handed in. */
export const declarationState = (travellers: States, isFinal: boolean): Status => groupState(travellers) ?? (isFinal ? PENDING : DRAFT);

/** How far a group's application has come: as far as the slowest of its applicants. */
export function applicationState(applicants: States, header: VisaMovement | Nothing): Status {
  // Somebody may have joined the group after the officers received its application.
  const isWithOfficers = isHandedIn(header) && !isRefused(header);
  const steps = isWithOfficers ? statusesOf('inReview', 'granted', 'refused') : statusesOf('draft', 'inReview', 'granted', 'refused');
  return steps.find((step) => applicants.some((status) => isOneOf(status, step))) ?? (isWithOfficers && header?.status ? header.status : DRAFT);
}
