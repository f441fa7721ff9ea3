/*
 * Checks a household after a step of the walk: nearly every exported rule returns one sentence for
 * each breach, so an empty list means that the rule holds. Some rules look at the present records
 * alone. Others also take `before`, the records from ahead of the step, and compare the two, so
 * that they report what the step has changed. A third kind reads the messages in `told` and holds
 * them against the visas that the named travellers really have. The rules share small lookups that
 * leave out headers and deleted rows.
 */
import { journeyDay } from '@/app/modules/form_pages/visa/ownVisas';
import { today, todayKey } from '@/services/today';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { countsAtBorder } from '@/shared/domain/declarations/borderCode';
import { isOneArrival } from '@/shared/domain/declarations/arrivalDays';
import { availabilityOf } from '@/shared/domain/declarations/servingVisas';
import { getArrivalStatusText } from '@/shared/domain/statuses/statusLabels';
import { isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { fullName } from '@/shared/domain/travellers/travellerNames';
import { getUniqueRefId } from '@/shared/domain/travellers/travellerReference';
import { isIssuedAtCounter } from '@/shared/domain/visas/counterVisa';
import { hasSeveralEntries } from '@/shared/domain/visas/stayLimits';
import { choseEarlier, counter_options, exist_visa_options, isApplication, isVisaOptionIn } from '@/shared/domain/visas/visaOptionSets';
import { isDraft, isGranted, isHandedIn, lastDayOf } from '@/shared/domain/visas/visaProgress';
import { strings } from '@/shared/i18n/catalogue';
import { toDateKey } from '@/shared/utilities/dates';
import { type Household, type Records, TRAVELLERS } from './household';
import { isOver, mayServe, isGoodOn, isUsed } from './validity';

/** Rules for who may enter on which day, and with what. */

const { ACTIVE, ARRIVED, IN_REVIEW } = STATUS_OBJ_V2;

const travellers = ({ declarations }: Records): ArrivalMovement[] => declarations.filter(({ isHeader, isDeleted }) => !isHeader && !isDeleted);
/**
 * Undefined when the key matches no application or only a deleted one. The same declaration can
 * give different results for the present and the former records, so pass those of the moment that
 * is judged.
 */
const visaOf = ({ visa_key }: ArrivalMovement, { applications }: Records) => applications.find(({ key, isDeleted }) => key === visa_key && !isDeleted);

const describe = ({ givenName, status, dateArrivalKey }: ArrivalMovement) => `${givenName} is "${getArrivalStatusText(status)}" for ${dateArrivalKey}`;

/**
 * Compares the day of arrival with up to three last days, and each one that fails gives its own
 * message. The last day itself still counts: for an arrival on day 10, an end on day 9 is reported
 * and an end on day 10 is not.
 */
export function endedOnTheDay({ records }: Household): string[] {
  const submitted = travellers(records).filter(({ status }) => isOneOf(status, ACTIVE));
  return submitted.flatMap((row) => {
    // Without a date of arrival the day is 0, which no real date key falls below, so nothing is
    // reported.
    const day = row.dateArrivalKey ?? 0;
    const visa = visaOf(row, records);
    // An expiry date counts only while the chosen option is a visa that the traveller already has.
    // One left over from another choice is ignored.
    const ends = {
      'the visa': visa && isApplication(visa) ? lastDayOf(visa) : null,
      'the visa that they have': isVisaOptionIn(row.visaOption, exist_visa_options) ? toDateKey(row.exist_visa_expire_date) : null,
      'the passport': row.passportExpiryKey,
    };
    // An unknown end falls back to the day itself, and so never counts as too early.
    return Object.entries(ends).flatMap(([what, end]) => ((end ?? day) < day ? `${describe(row)}, but ${what} ended on ${end}` : []));
  });
}

/** Before the arrival two declarations may name one visa: in the global edition a correction may stand beside the declaration that it replaces. */
export function usedVisas({ records }: Household, before: Records): string[] {
  return travellers(records).flatMap((row) => {
    const former = before.declarations.find(({ key }) => key === row.key);
    // A declaration is judged when it becomes active or changes its visa while active. Active with
    // visa A before and now is no news; active with A before and with B now is.
    const isNews = isOneOf(row.status, ACTIVE) && !(isOneOf(former?.status, ACTIVE) && former?.visa_key === row.visa_key);
    // Looks among the former records, so that nothing written by this step can pass for an earlier
    // use.
    const visa = isNews && visaOf(row, before);
    return visa && isApplication(visa) && isUsed(visa, before) ? `${describe(row)}, but the visa was used before` : [];
  });
}

/** The others of a traveller's group who are handed in. */
export const handedInWith = ({ key, headerKey }: ArrivalMovement, records: Records): ArrivalMovement[] =>
  travellers(records).filter((row) => row.headerKey === headerKey && row.key !== key && isOneOf(row.status, ACTIVE, ARRIVED, IN_REVIEW));

/** A visa that the traveller had before may name another day. Whoever pays later than others of their group travels on the day of these. */
export function otherDays({ records }: Household, before: Records): string[] {
  const wasHandedIn = (key: string) => isHandedIn(before.applications.find((row) => row.key === key));
  // Companions are sought in `before`, not in the present records. If two travellers are handed in
  // together, neither had a companion there, so both are checked. With the present records each
  // would excuse the other.
  const declared = travellers(records).filter((row) => isOneOf(row.status, ACTIVE, IN_REVIEW) && !choseEarlier(row) && handedInWith(row, before).length === 0);
  return declared.flatMap((row) => {
    const visa = visaOf(row, records);
    // Only the step that hands in the visa is judged. Later changes of either day are not reported
    // here.
    const isNew = visa && isApplication(visa) && isHandedIn(visa) && !wasHandedIn(visa.key);
    return isNew && visa.intendedDateOfEntryKey !== row.dateArrivalKey ? `${describe(row)}, but the visa was paid for ${visa.intendedDateOfEntryKey}` : [];
  });
}

/** Whether the app has said that somebody has a visa already. */
export const tellsOfVisa = (text: string): boolean => [strings('appliedAlready'), strings('declaredAlready')].some((said) => text.includes(said));

/**
 * Goes by the last message alone. Each traveller whose full name appears in it needs at least one
 * visa that may serve on the day of the open form, or today if that gives none.
 */
export function uselessVisas({ phone, profiles, records, told }: Household): string[] {
  const text = told.at(-1) ?? '';
  const day = journeyDay(phone.open?.store.getState().values ?? {}) ?? todayKey();
  const named = tellsOfVisa(text) ? Object.values(profiles).filter((profile) => text.includes(fullName(profile))) : [];
  const has = (key: string) => records.applications.some((row) => row.profile_key === key && isApplication(row) && mayServe(row, day, records));
  return named.filter(({ key }) => !has(key)).map((profile) => `${profile.givenName} was told of a visa, and has none for ${day}`);
}

/** Whoever gives up the counter's visa for that of their next journey has to buy another one then. */
export function wrongOffers({ phone, profiles, records, told }: Household): string[] {
  const text = told.at(-1) ?? '';
  const named = text.includes(strings('useOwnVisa')) ? Object.values(profiles).filter((profile) => text.includes(fullName(profile))) : [];
  const day = journeyDay(phone.open?.store.getState().values ?? {}) ?? todayKey();
  // A visa for several entries fits whichever day is asked for. Any other must be meant for the
  // same arrival, and one without an intended day is taken to fit.
  const isForDay = ({ intendedDateOfEntryKey, visaType }: VisaMovement) =>
    hasSeveralEntries(visaType) || isOneArrival(intendedDateOfEntryKey ?? day, day, null);
  // Stricter than the check in `uselessVisas`: a visa from the counter doesn't count, and the day
  // must fit as well.
  const isMeant = (visa: VisaMovement) => !isIssuedAtCounter(visa) && mayServe(visa, day, records) && isForDay(visa);
  const has = (key: string) => records.applications.some((row) => row.profile_key === key && isMeant(row));
  return named.filter(({ key }) => !has(key)).map((profile) => `${profile.givenName} was offered a visa, and has none for ${day}`);
}

/** Nobody buys a second visa because the first one can't be chosen any more. */
export function lostVisas({ records }: Household): string[] {
  const day = todayKey();
  // A declaration that is over no longer holds its visa, so a visa that is still good must be on
  // offer again.
  const isInUse = ({ key }: VisaMovement) => travellers(records).some((row) => row.visa_key === key && !isOver(row));
  const unused = records.applications.filter(
    (row) =>
      !row.isDeleted &&
      !row.isHeader &&
      isApplication(row) &&
      !isVisaOptionIn(row.visaOption, counter_options) &&
      isGranted(row) &&
      isGoodOn(row, day, records) &&
      !isInUse(row),
  );
  const isOffered = (visa: VisaMovement) => {
    // Here the link runs from the visa to its declaration, whereas `isInUse` follows the one from
    // the declaration to its visa. The two can differ.
    const declaration = records.declarations.find(({ key }) => key === visa.arrival_movement_key) ?? null;
    return availabilityOf({ visa, declaration }, { day, today: today(), config: null }) === 'free';
  };
  return unused.filter((visa) => !isOffered(visa)).map((visa) => `${visa.givenName} has the visa ${visa.key}, and can't choose it`);
}

/** The lists of visas ask for the payment of every draft. */
export function needlessDrafts({ records }: Household): string[] {
  const drafts = records.applications.filter((row) => !row.isHeader && !row.isDeleted && isDraft(row) && isApplication(row));
  return drafts.flatMap((visa) => {
    const row = travellers(records).find(({ key }) => key === visa.arrival_movement_key);
    // A draft is fine while its declaration still names it. It becomes needless once that
    // declaration is handed in with another visa or with none.
    const isNeedless = row && isOneOf(row.status, ACTIVE, IN_REVIEW) && row.visa_key !== visa.key;
    return isNeedless ? `${describe(row)} without the visa ${visa.key}, which is still to be paid for` : [];
  });
}

/** Whoever has other answers about their passport or their visa than before has asked for that, unless the app had offered them the visa. */
export function lostCodes({ records, told }: Household, before: Records): string[] {
  const hasCode = (row: ArrivalMovement, all: Records) => countsAtBorder(row, visaOf(row, all));
  return travellers(records).flatMap((row) => {
    const former = before.declarations.find(({ key }) => key === row.key);
    // Only the loss of a code matters: new declarations, those that were over and those that had
    // no code before are passed over.
    if (!former || isOver(former) || !hasCode(former, before) || hasCode(row, records)) return [];
    // Searches all messages, not just the last, since the offer may have come some steps before
    // the code is lost.
    const isOffered = told.some((text) => text.includes(strings('useOwnVisa')) && text.includes(fullName(row)));
    // Changing from visa A to visa B excuses the loss if the traveller chose it unprompted, but
    // not after the app had offered them a visa. A changed reference excuses it in both cases.
    const isWanted = getUniqueRefId(row) !== getUniqueRefId(former) || (row.visa_key !== former.visa_key && !isOffered);
    return isWanted ? [] : `${describe(row)}, and had a code before`;
  });
}

/**
 * Reports active declarations that claim an existing visa for travellers who are not among
 * `holders`. Those are listed by traveller, while declarations carry profile keys, hence the
 * translation first.
 */
export function neverSaid({ holders, profiles, records }: Household): string[] {
  const others = new Set(TRAVELLERS.filter((who) => !holders.has(who)).map((who) => profiles[who].key));
  const rows = travellers(records).filter((row) => isOneOf(row.status, ACTIVE) && isVisaOptionIn(row.visaOption, exist_visa_options));
  return rows.filter(({ profile_key }) => others.has(profile_key ?? '')).map((row) => `${describe(row)} with a visa that they don't have`);
}
