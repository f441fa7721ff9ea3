import type { StepForm } from '@/app/modules/form';
import { logFailure } from '@/platform/logFailure';
import { readNetwork } from '@/platform/network';
import { getBackend } from '@/services/backend';
import { currentSession } from '@/services/session/current';
import { sayFailed } from '@/services/session/ended';
import { type FormValues, type GroupMember, isMissing } from '@/shared/domain/forms/formValues';
import type { Availability, NamedVisa } from '@/shared/domain/declarations/servingVisas';
import type { FormRows } from '@/shared/domain/saves/formSave';
import { isMemberHandedIn } from '@/shared/domain/groups/groupMembers';
import { fullName } from '@/shared/domain/travellers/travellerNames';
import { isForOtherPassport } from '@/shared/domain/travellers/travellerReference';
import { choseEarlier, isApplication } from '@/shared/domain/visas/visaOptionSets';
import { isHandedIn } from '@/shared/domain/visas/visaProgress';
import { getEdition } from '@/shared/edition';
import { strings, withColon } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { numberToDate } from '@/shared/utilities/dates';
import { toSQLDate } from '@/shared/utilities/dateTexts';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { withoutNulls } from '@/shared/utilities/fields';
import { membersNow } from '@/storage/membersNow';
import { fetchServingVisas, journeyDay } from './ownVisas';

/** The travellers of a form may apply for the same journey in another form, or on another phone. Nobody should pay for two visas without knowing. */

/** How long a form waits for the travellers' applications, in milliseconds. */
const PATIENCE = 5000;

/** Whether a traveller applies for a visa with this form, which the officers don't have yet. */
const isApplying = (traveller: GroupMember): boolean => !choseEarlier(traveller) && !isHandedIn({ status: traveller.visaStatus }) && isApplication(traveller);

/** The earlier application that a traveller has chosen for a declaration that isn't handed in yet. */
const chosenKey = (traveller: GroupMember) => (isMemberHandedIn(traveller) ? null : traveller.visaOption?.visaDetailKey);

/** A visa from another form, and whether it can be used for the journey of this one. */
type OtherVisa = NamedVisa & { availability: Availability };

/**
 * The visas that each of these travellers has applied for elsewhere and that serve the journey of the form in one of these ways. For somebody who has
 * chosen an earlier application, this is that application if it ends before the journey, or if another declaration uses it by now. Null where the server
 * has refused the search or doesn't answer: then nobody knows.
 */
async function appliedElsewhere(
  travellers: readonly GroupMember[],
  values: FormValues,
  { arrivalHeader, visaHeader }: FormRows,
  wanted: readonly Availability[],
): Promise<(OtherVisa[] | null)[]> {
  // An application is for a passport, and a member may have renewed theirs meanwhile.
  const present = await membersNow(travellers, getEdition()).catch(() => travellers);
  return Promise.all(
    present.map(async (traveller, place) => {
      const chosen = chosenKey(travellers[place]!);
      if (!chosen && !isApplying(travellers[place]!)) return [];
      try {
        const found = await raceTimeOut(fetchServingVisas(traveller, journeyDay(values)), PATIENCE);
        const those = (...kinds: readonly Availability[]) => kinds.flatMap((availability) => found[availability].map((named) => ({ ...named, availability })));
        if (!chosen) return those(...wanted).filter(({ visa }) => visa.headerKey !== visaHeader?.key);
        const isElsewhere = ({ declaration }: OtherVisa) => declaration && declaration.headerKey !== arrivalHeader?.key;
        return [...those('declared', 'promised', 'used').filter(isElsewhere), ...those('ended')].filter(({ visa }) => visa.key === chosen);
      } catch (error) {
        logFailure('The visas of a traveller are not known', error);
        return null;
      }
    }),
  );
}

/** Whether a traveller has chosen an earlier application that names another passport than they have now. */
async function choseForOtherPassport(traveller: FormValues): Promise<boolean> {
  const key = choseEarlier(traveller) && traveller.visaOption?.visaDetailKey;
  if (!key) return false;
  const read = async () => (await getBackend()).getVisaByKey(key);
  const visa = await raceTimeOut(read(), PATIENCE).catch(() => null);
  return visa !== null && isForOtherPassport(visa, traveller);
}

const NO_VISA = { visaOption: null, visaType: null };

/**
 * Asks travellers again for their visa who have applied for one since the form was closed. Call this function when a form has read its stored records:
 * the form then already holds what was typed. Where a search fails, the check before the confirmation tells the person.
 */
export async function askAgainForVisas({ store, set, replace }: StepForm, stored: FormValues, rows: FormRows): Promise<void> {
  const values = { ...stored, ...withoutNulls(store.getState().values) };
  const { members } = values;
  // What was typed tells which visa somebody chose, but not with which passport. Members have theirs with them.
  if (!members && (await choseForOtherPassport(values))) return void replace(NO_VISA);
  const found = await appliedElsewhere(members ?? [values], values, rows, ['free', 'declared']);
  // Whoever chose a day after the end of their visa may rather choose another day.
  const others = found.map((visas) => visas?.filter(({ availability }) => availability !== 'ended') ?? null);
  if (others.every(isMissing)) return;
  if (members) {
    set(
      'members',
      members.map((member, place) => (isMissing(others[place]) ? member : { ...member, ...NO_VISA })),
    );
  } else replace(NO_VISA);
}

/** What somebody is told of these visas before they pay for another one. Of a visa that a declaration uses, they learn which declaration that is. */
function explain(others: readonly OtherVisa[]): string {
  if (others.some(({ availability }) => availability === 'ended')) return strings('visaEndsBeforeArrival');
  const arrivals = others.flatMap(({ availability, declaration }) => (availability === 'free' ? [] : numberToDate(declaration?.dateArrivalKey) || []));
  const days = [...new Set(arrivals.map((day) => toSQLDate(day, true)))];
  return [
    strings(others.some(({ availability }) => availability === 'free') ? 'appliedAlready' : 'declaredAlready'),
    ...days.map((day) => `${withColon(strings('ArrivalDate'))}${day}`),
  ].join('\n');
}

/**
 * Asks the server before a form is confirmed, and answers whether nobody has applied elsewhere. Otherwise, or if the server doesn't say, the person has
 * been told. Whoever wants another visa all the same confirms once more. But nobody enters twice with one that is for one entry.
 */
export function firstApplicationCheck({ store }: StepForm, rows: () => FormRows): () => Promise<boolean> {
  const told = new Set<string>();
  let isToldUnknown = false;

  return async () => {
    const { values } = store.getState();
    const session = currentSession();
    const travellers = values.members ?? [values];
    const others = await appliedElsewhere(travellers, values, rows(), ['free', 'declared', 'promised']);
    const isUnknown = others.includes(null);
    const isOffline = isUnknown && (await readNetwork()).isConnected === false;
    if (session.isOver) return false;
    if (isOffline) {
      sayFailed(strings('failedToSave'));
      return false;
    }
    const news = others.map((visas, place) => (visas ?? []).filter(({ visa }) => chosenKey(travellers[place]!) || !told.has(visa.key)));
    const applicants = travellers.filter((_, place) => news[place]!.length > 0);
    for (const { visa } of news.flat()) told.add(visa.key);
    if (applicants.length > 0) showAlert(applicants.map(fullName).join(', '), explain(news.flat()));

    const isNewlyUnknown = isUnknown && !isToldUnknown;
    isToldUnknown ||= isUnknown;
    if (isNewlyUnknown) sayFailed(strings('yourVisas'), strings('visasNotChecked'));
    return applicants.length === 0 && !isNewlyUnknown;
  };
}
