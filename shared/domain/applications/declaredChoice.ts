import { dateToSeverTimeStamp, readDay, toDateKey } from '@/shared/utilities/dates';
import { toDateDMY } from '@/shared/utilities/dateTexts';
import { tripName } from '../forms/choiceTexts';
import { E_FORM_TYPE } from '../forms/formChoices';
import type { ArrivalMovement } from '../records/arrival';
import { VISA_TRIP } from '../records/trip';
import { TRAVELLER } from '../records/traveller';
import type { DayKey } from '../records/values';
import type { VisaMovement } from '../records/visa';
import { keysOf, pickPresent, pickOrNull } from '@/shared/utilities/fields';
import { isOneOf, STATUS_OBJ_V2 } from '../statuses/statuses';
import { mapProfileToGroupLeader } from '../travellers/travellerShapes';
import { choiceOf } from './fixedVisa';
import type { ChoiceCopy, VisaBuild } from './visaBuild';
import { choseEarlier } from '../visas/visaOptionSets';

/** Somebody who arrives on another day is asked for the day of departure again, as in the form of the declaration. */
function dayOfArrival({ intendedDateOfEntry, intendedDateOfEntryKey }: VisaMovement, former: ArrivalMovement): Partial<ArrivalMovement> {
  const dateOfArrival = readDay(intendedDateOfEntryKey, intendedDateOfEntry);
  const dateArrivalKey = toDateKey(dateOfArrival);
  if (!dateArrivalKey || dateArrivalKey === former.dateArrivalKey) return {};
  const days = {
    dateOfArrival,
    dateArrivalKey,
    dateArrivalTimeStampKey: dateToSeverTimeStamp(dateOfArrival),
    dateDoreduruDeparture: null,
    stay_duration: null,
  };
  return { ...days, ...(isOneOf(former.type, E_FORM_TYPE.INDIVIDUAL) && { groupName: tripName(toDateDMY(dateOfArrival)) }) };
}

const { ACTIVE, ARRIVED, IN_REVIEW, PENDING } = STATUS_OBJ_V2;

/** Whether others of the same declaration are handed in for a day that isn't over. Whoever pays later keeps that day, and is handed in with them. */
const keepsDay = ({ headerKey, dateArrivalKey }: ArrivalMovement, declared: readonly ArrivalMovement[], todayKey: DayKey): boolean =>
  (dateArrivalKey ?? 0) >= todayKey &&
  declared.some((row) => !row.isHeader && !row.isDeleted && row.headerKey === headerKey && isOneOf(row.status, ACTIVE, ARRIVED, IN_REVIEW));

/**
 * An application can belong to a declaration, which keeps a copy of the chosen visa: lists and officers read the choice there. Where the traveller
 * has chosen another application for the declaration since, the copy stays as it is. A draft also gets the journey, the traveller with their present
 * passport, and the name of the group: its next save writes the application, too, and a payment for the visa can hand in both.
 */
export async function declaredChoices(rows: readonly VisaMovement[], { members, save, services, stamp }: VisaBuild): Promise<ChoiceCopy[]> {
  const named = members.length > 0 && pickPresent(save.form, 'groupName');
  const headerKeys = new Set(rows.flatMap(({ arrival_header_key }) => arrival_header_key || []));
  const declared = (await Promise.all([...headerKeys].map(services.getArrivalsByHeaderKey))).flat();
  // What the operator's server has taken over stays as it is: a correction is another declaration there.
  const changeable = save.edition === 'global' ? declared.filter(({ post_key }) => !post_key) : declared;
  return changeable.flatMap((row) => {
    const visa = rows.find(({ key }) => key === row.visa_key);
    const isOver = row.isDeleted || isOneOf(row.status, ARRIVED) || choseEarlier(row);
    const isSame = row.visaOption?.key === visa?.visaOption?.key && row.visaType?.key === visa?.visaType?.key;
    const isDraft = isOneOf(row.status, PENDING);
    if (!visa || isOver || (isSame && !isDraft)) return [];
    const leader = row.isHeader && rows.find(({ isHeader, profile_key }) => !isHeader && profile_key === row.groupLeader?.key);
    const traveller = row.isHeader ? leader && { groupLeader: mapProfileToGroupLeader(leader) } : pickOrNull(visa, ...keysOf(TRAVELLER), 'keywords');
    const answers = {
      ...pickOrNull(visa, ...keysOf(VISA_TRIP)),
      ...(!keepsDay(row, declared, stamp.dayKey) && dayOfArrival(visa, row)),
      ...traveller,
      ...named,
    };
    return { key: row.key, ...choiceOf(visa), ...(isDraft && answers), updated_at: stamp.marker, updated_by: stamp.uid };
  });
}
