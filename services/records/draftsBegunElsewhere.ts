import { logFailure } from '@/platform/logFailure';
import { isSettled } from '@/shared/domain/bills/invoices';
import { availabilityOf } from '@/shared/domain/declarations/servingVisas';
import type { Invoice } from '@/shared/domain/records/invoice';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import type { Nothing } from '@/shared/domain/records/values';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isMadeHere } from '@/shared/domain/saves/authorship';
import { isOneOf } from '@/shared/domain/statuses/statuses';
import { isApplication } from '@/shared/domain/visas/visaOptionSets';
import { statusKeysOf } from '@/shared/domain/visas/visaProgress';
import { readDay, readTime, toDateKey } from '@/shared/utilities/dates';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { askServer } from '../backend/askServer';
import type { Backend, RecordWrite } from '../backend/types';
import { presentTime } from '../serverTime';
import { useAuthStore } from '../session/store';
import { today, todayKey } from '../today';
import { deletionOfVisa, deletionWrites, fetchCurrentBill } from './deletions';

/** How long a confirmation waits for these drafts, in milliseconds. */
const PATIENCE = 8000;

const dayOf = ({ intendedDateOfEntryKey, intendedDateOfEntry }: VisaMovement) => toDateKey(readDay(intendedDateOfEntryKey, intendedDateOfEntry));

/** Other applications that the same traveller has begun, also with an earlier passport, for a journey that this one will serve. */
const fetchDrafts = askServer({
  global: async ({ account, cam_visa_online_movement_ref, matching, readRows, where }, visa: VisaMovement) => {
    const drafts = await readRows<VisaMovement>(
      cam_visa_online_movement_ref(),
      ...matching({ isHeader: false, created_by: account, profile_key: visa.profile_key }),
      where('status.key', 'in', statusKeysOf('draft')),
    );
    const { config } = useAuthStore.getState();
    // Nobody travels on a day that has passed: such a draft is for the next journey.
    const journeyOf = (draft: VisaMovement) => ((dayOf(draft) ?? 0) < todayKey() ? null : dayOf(draft));
    const availabilityFor = (draft: VisaMovement) => availabilityOf({ visa }, { day: journeyOf(draft), today: today(), config });
    return drafts.filter((draft) => draft.headerKey !== visa.headerKey && ['free', 'declared'].includes(availabilityFor(draft) ?? ''));
  },
});

/** Whether a draft belongs to a declaration. The mainland edition stores the draft first, so a save that was cut off may have left it without one. */
const isDeclared = async ({ arrival_header_key }: VisaMovement, { getArrivalsByHeaderKey }: Backend): Promise<boolean> =>
  Boolean(arrival_header_key) && (await getArrivalsByHeaderKey(arrival_header_key!)).some(({ isDeleted }) => !isDeleted);

/** How long after its confirmation a draft stays, in milliseconds. */
const MOMENT = 30_000;

/** Whether a draft was confirmed just now on another phone. If each of the two phones deleted the other's draft, the traveller would have neither. */
const isJustConfirmed = (bill: Invoice | null): boolean => presentTime().getTime() - (readTime(bill?.updated_at)?.getTime() ?? 0) < MOMENT;

/**
 * The draft of a declaration or of a group holds more than this visa, and a draft for another day may be for another journey. So these stay, as every
 * draft does before a confirmation. Only their bill is withdrawn: their form asks for the visa again. A draft without a day comes from the first save of
 * a declaration.
 */
async function removalOf(draft: VisaMovement, visa: VisaMovement, isFinal: boolean, backend: Backend): Promise<RecordWrite[]> {
  const isForOtherDay = (dayOf(draft) ?? visa.intendedDateOfEntryKey) !== visa.intendedDateOfEntryKey;
  const [bill, isPartOfMore] = await Promise.all([fetchCurrentBill(draft, backend), isOneOf(draft.type, E_FORM_TYPE.GROUP) || isDeclared(draft, backend)]);
  // A settled bill means that the payment has just arrived.
  if (bill && isSettled(bill)) return [];
  const deletion = deletionOfVisa(draft, bill, backend);
  const stays = !isFinal || isForOtherDay || isPartOfMore || isJustConfirmed(bill);
  return deletionWrites('cam_visa_online_movement', stays ? { ...deletion, keys: [] } : deletion, backend);
}

/**
 * Whoever confirms an application, or joins a group that is asked to pay, no longer needs what they have begun elsewhere for the same journey. Gives the
 * writes that delete these drafts and withdraw their bills, so that nobody pays for two visas.
 */
export async function removalsOfDrafts(rows: readonly (VisaMovement | Nothing)[], isFinal: boolean, backend: Backend): Promise<RecordWrite[]> {
  const applications = rows.filter((visa): visa is VisaMovement => isMadeHere(visa) && isApplication(visa!));
  const find = async () => {
    const removals = applications.map(async (visa) => Promise.all((await fetchDrafts(visa)).map((draft) => removalOf(draft, visa, isFinal, backend))));
    return (await Promise.all(removals)).flat(2);
  };
  return raceTimeOut(find(), PATIENCE).catch((error: unknown) => {
    logFailure('What a traveller has begun elsewhere could not be read', error);
    return [];
  });
}
