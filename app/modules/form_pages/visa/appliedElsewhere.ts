import type { StepForm } from '@/app/modules/form';
import { currentSession } from '@/services/session/current';
import { type FormValues, type GroupMember, isMissing } from '@/shared/domain/forms/formValues';
import type { VisaMovement } from '@/shared/domain/records/visa';
import type { FormRows } from '@/shared/domain/saves/formSave';
import { fullName } from '@/shared/domain/travellers/travellerNames';
import { isApplication } from '@/shared/domain/visas/visaOptionSets';
import { isHandedIn } from '@/shared/domain/visas/visaProgress';
import { getEdition } from '@/shared/edition';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { toDateKey } from '@/shared/utilities/dates';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { withoutNulls } from '@/shared/utilities/fields';
import { membersNow } from '@/storage/membersNow';
import { fetchValidApplications } from './visaReads';

/** The travellers of a form may apply for the same journey in another form, or on another phone. Nobody should pay for two visas without knowing. */

/** How long a form waits for the travellers' applications, in milliseconds. */
const PATIENCE = 5000;

/** Whether a traveller applies for a visa with this form, which the officers don't have yet. */
const isApplying = (traveller: GroupMember): boolean =>
  !traveller.visaOption?.visaHeaderKey && !isHandedIn({ status: traveller.visaStatus }) && isApplication(traveller);

/** What each of these travellers has applied for elsewhere for the journey of the form. Without a connection nothing is known. */
async function appliedElsewhere(travellers: readonly GroupMember[], { intendedDateOfEntry, dateOfArrival }: FormValues, { visaHeader }: FormRows) {
  const days = [intendedDateOfEntry, dateOfArrival].flatMap((day) => toDateKey(day) ?? []);
  const isSameJourney = ({ headerKey, intendedDateOfEntryKey }: VisaMovement) =>
    headerKey !== visaHeader?.key && (days.length === 0 || days.includes(intendedDateOfEntryKey ?? 0));
  // An application is for a passport, and a member may have renewed theirs meanwhile.
  const present = await membersNow(travellers, getEdition()).catch(() => travellers);
  return Promise.all(
    present.map(async (traveller, place) => {
      if (!isApplying(travellers[place]!)) return [];
      const applications = await raceTimeOut(fetchValidApplications(traveller), PATIENCE).catch(() => []);
      return applications.filter(isSameJourney);
    }),
  );
}

const NO_VISA = { visaOption: null, visaType: null };

/**
 * Asks travellers again for their visa who have applied for one since the form was closed. Call this function when a form has read its stored records:
 * the form then already holds what was typed.
 */
export async function askAgainForVisas({ store, set, replace }: StepForm, stored: FormValues, rows: FormRows): Promise<void> {
  const values = { ...stored, ...withoutNulls(store.getState().values) };
  const { members } = values;
  const others = await appliedElsewhere(members ?? [values], values, rows);
  if (others.every(isMissing)) return;
  if (members) {
    set(
      'members',
      members.map((member, place) => (isMissing(others[place]) ? member : { ...member, ...NO_VISA })),
    );
  } else replace(NO_VISA);
}

/**
 * Asks the server before a form is confirmed, and answers whether nobody has applied elsewhere. Otherwise the person has been told. Whoever wants
 * another visa all the same confirms once more.
 */
export function firstApplicationCheck({ store }: StepForm, rows: () => FormRows): () => Promise<boolean> {
  const told = new Set<string>();

  return async () => {
    const { values } = store.getState();
    const session = currentSession();
    const travellers = values.members ?? [values];
    const others = await appliedElsewhere(travellers, values, rows());
    if (session.isOver) return false;
    const applicants = travellers.filter((_, place) => others[place]!.some(({ key }) => !told.has(key)));
    for (const { key } of others.flat()) told.add(key);
    if (applicants.length > 0) showAlert(applicants.map(fullName).join(', '), strings('appliedAlready'));
    return applicants.length === 0;
  };
}
