import { findKeyAndObserve, type FormValues } from '@/app/modules/form';
import { getDefaultPassportType } from '@/app/modules/visa';
import { getBackend } from '@/services/backend';
import { getEdition } from '@/services/edition/current';
import { type ArrivalFormSave, saveArrivalForm } from '@/services/records/formSaves';
import { getServerTime } from '@/services/serverTime';
import { isAtCounter } from '@/services/session/counter';
import type { ArrivalMovementSet } from '@/shared/domain/builders/arrivalBuild';
import { patchVisaToArrival } from '@/shared/domain/builders/arrivalRecords';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses';
import { endOfStay } from '@/shared/domain/stayLimits';
import type { ApplyArrivalParams } from '@/shared/routeParameters/declarations';
import { toDateKey } from '@/shared/utilities/dates';
import { pickFields } from '@/shared/utilities/fields';
import { toNumber } from '@/shared/utilities/numbers';
import { ProfileDAO } from '@/storage/DBLocal';
import { begunDeclaration, formName, rememberDeclaration } from './begun';
import { counterValues } from './counterValues';
import { openingValues } from './openingValues';
import type { ArrivalPlan } from './course';

/** The records that belong to the form; each save gets those of the one before, so that there is never a second declaration. */
type Rows = Omit<ArrivalFormSave, 'form' | 'isFinal'>;

const NO_ROWS: Rows = { arrivalHeader: null, arrivalDetail: null, visaHeader: null, visaDetail: null, groupMembers: [] };

async function readTraveller({ selectedProfileKey, profile }: ApplyArrivalParams) {
  if (!selectedProfileKey) return profile ?? null;
  const [row] = await ProfileDAO.get(findKeyAndObserve(selectedProfileKey));
  // A new device doesn't have all profiles at once.
  return row ?? profile ?? (await getBackend()).fetchProfileByKey(selectedProfileKey);
}

/**
 * The declaration's records: null when it is deleted, undefined when the server has never had it.
 * Of a group's only a copy is made, from its first traveller.
 */
async function readDeclaration(headerKey: string, isCopy = false): Promise<Rows | null | undefined> {
  const { getArrivalsByHeaderKey, getVisaByArrivalKey } = await getBackend();
  const [arrivals, visas] = await Promise.all([getArrivalsByHeaderKey(headerKey), getVisaByArrivalKey(headerKey)]);
  if (arrivals.length === 0) return undefined;
  const present = arrivals.filter(({ isDeleted }) => !isDeleted);
  const header = present.find(({ isHeader }) => isHeader);
  const [detail, other] = present.filter(({ isHeader }) => !isHeader);
  if (other && !isCopy) throw new Error('This is the declaration of a group');
  if (!header) return null;
  return {
    ...NO_ROWS,
    arrivalHeader: header,
    arrivalDetail: detail,
    visaHeader: visas.find(({ isHeader }) => isHeader) ?? null,
    visaDetail: visas.find(({ isHeader }) => !isHeader) ?? null,
  };
}

/** The last save of each form, by its name. The form may be gone before the server answers. */
const saves = new Map<string, Promise<void>>();

const { ACTIVE, ARRIVED, IN_REVIEW, SUBMITTED, REJECTED } = STATUS_OBJ_V2;
const isHandedIn = (rows: Rows | null | undefined) => isOneOf(rows?.arrivalHeader?.status, ACTIVE, ARRIVED, IN_REVIEW, SUBMITTED, REJECTED);

/** One opening of the form: what it begins with, and how it is saved. */
export function createArrivalSession(params: ApplyArrivalParams) {
  const edition = getEdition();
  const isCopy = Boolean(params.is_copy);
  const isNew = isCopy || !params.formKey;
  const name = formName(params);
  const plan: ArrivalPlan = { isLocked: false, isHandedIn: false };
  let rows = NO_ROWS;
  /** The traveller's own visa application that the form took its journey from. */
  let linkedVisa: string | null | undefined;
  let now = new Date();

  return {
    name,
    plan,
    now: () => now,
    visaDetail: () => rows.visaDetail,
    followClock: (serverTime: Date) => void (now = serverTime),

    /** `show` gets whose form it is while the server is still asked for the rest. */
    load: async (show: (head: FormValues) => void = () => {}): Promise<FormValues> => {
      const known = readTraveller(params).then((traveller) => {
        if (isNew) show(pickFields(traveller, 'photo', 'surname', 'givenName', 'passportType', 'passportNumber', 'nationality', 'email'));
        return traveller;
      });
      // What is saved late would undo what is typed now.
      if (name) await saves.get(name);
      const begun = isNew && name ? begunDeclaration(name) : undefined;
      const [traveller, opened, former] = await Promise.all([known, params.formKey ? readDeclaration(params.formKey, isCopy) : null, begun?.arrivalHeader ? readDeclaration(begun.arrivalHeader.key) : null]);
      if (params.formKey && !opened) throw new Error('The declaration is not there any more');
      const own = isNew ? (isHandedIn(former) ? null : former) : opened;
      const stored = (own ?? opened)?.arrivalDetail ?? null;
      // A first save that is still on its way, or was lost, is made again with the next one.
      rows = own ?? (former === undefined ? { ...NO_ROWS, ...begun } : NO_ROWS);
      plan.isHandedIn = isHandedIn(own);
      plan.isLocked = plan.isHandedIn || (!isNew && edition === 'global' && toNumber(stored?.visaType?.fee_usd) > 0);
      linkedVisa = stored?.visaOption?.visaDetailKey;

      const values = openingValues({ edition, traveller, stored, isCopy: isCopy && !own, isLocked: plan.isLocked });
      const passportType = values.passportType ?? (await getDefaultPassportType().catch(() => null));
      return { ...values, passportType, ...(isAtCounter() && counterValues(await getServerTime(), values, edition)) };
    },

    save: async (form: FormValues, isFinal: boolean): Promise<ArrivalMovementSet | null> => {
      const remember = isNew && name ? (records: ArrivalMovementSet) => rememberDeclaration(name, records) : undefined;
      const saving = saveArrivalForm({ ...rows, form, isFinal }, [], remember);
      if (name) saves.set(name, saving.then(() => {}));
      const { isSaved, records, next } = await saving;
      rows = { ...rows, ...next };
      return isSaved ? records : null;
    },

    /** Other declarations of the traveller that still hold. */
    findOthers: async (traveller: FormValues): Promise<readonly ArrivalMovement[]> =>
      plan.isLocked || !traveller.profile_key ? [] : (await getBackend()).checkExistArrivalProfile(traveller, toDateKey(now)!),

    /** What the visa that was chosen says of the journey: an application that the traveller made before, or at a counter the length of the stay. */
    broughtByVisa({ visaDetail, arrivalDetail }: ArrivalMovementSet): FormValues | null {
      const { visaOption, visaType } = arrivalDetail ?? {};
      const isNew = visaOption?.visaDetailKey !== linkedVisa;
      linkedVisa = visaOption?.visaDetailKey;
      if (linkedVisa && isNew) return patchVisaToArrival(visaDetail, arrivalDetail);
      const departure = edition === 'global' && isAtCounter() && visaType && endOfStay(now, visaType);
      return departure ? { dateDoreduruDeparture: departure } : null;
    },
  };
}
