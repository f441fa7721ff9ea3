import { createFormSaver, readDeclaration } from '@/app/modules/saved_forms';
import { getBackend } from '@/services/backend';
import { counterValues } from '@/app/modules/required_fields';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { getDefaultPassportType } from '@/storage/defaultPassportType';
import { getEdition } from '@/shared/edition';
import { checkExistArrivalProfile } from '@/services/records/arrivalSearches';
import { paymentValues } from '@/shared/domain/saves/reopenedForms';
import { saveArrival } from '@/services/records/formSaves';
import { validFrom } from '@/services/records/validity';
import { today } from '@/services/today';
import { isCountersForm } from '@/services/session/counter';
import type { ArrivalMovementSet } from '@/shared/domain/declarations/arrivalBuild';
import { patchVisaToArrival } from '@/shared/domain/declarations/visaJourney';
import { isFixed } from '@/shared/domain/applications/fixedVisa';
import type { FormRows } from '@/shared/domain/saves/formSave';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isRefused } from '@/shared/domain/visas/visaProgress';
import type { ApplyArrivalParams } from '@/shared/routeParameters/declarations';
import { pickTruthy } from '@/shared/utilities/fields';
import { readProfile } from '@/storage/readProfile';
import { openingValues } from './openingValues';
import type { ArrivalPlan } from './course';
import { choseEarlier } from '@/shared/domain/visas/visaOptionSets';

const readTraveller = async ({ selectedProfileKey, profile = null }: ApplyArrivalParams) =>
  selectedProfileKey ? readProfile(selectedProfileKey, profile) : profile;

/** This form can't open a group's declaration, but it can copy the one of the group's first traveller. */
async function readOwn(headerKey: string, isCopy: boolean) {
  const rows = await readDeclaration(headerKey);
  if (rows?.groupMembers && !isCopy) throw new Error('This is the declaration of a group');
  return rows && { ...rows, groupMembers: undefined };
}

/**
 * Whether the visa is paid for already, which can happen before the declaration is handed in. Such a visa is only for the passport that it names. A
 * visa that the traveller chose from earlier applications doesn't count, since they can give it up again.
 */
const hasBoughtVisa = (rows: FormRows | null) => !choseEarlier(rows?.arrivalDetail) && isFixed(rows?.visaDetail);

/** Prepares the form's first values, and saves the form. */
export function createArrivalSaver(params: ApplyArrivalParams) {
  const edition = getEdition();
  const isCopy = Boolean(params.is_copy);
  const plan: ArrivalPlan = { isLocked: false };
  let traveller: ReturnType<typeof readTraveller> = Promise.resolve(null);
  /** The traveller's own visa application from which the declaration has taken the journey. */
  let linkedVisa: string | null | undefined;

  /** The journey of an application that the traveller made before and has just chosen, so that they needn't type it again. */
  async function journeyOfVisa(form: FormValues): Promise<FormValues> {
    const chosen = form.visaOption?.visaDetailKey;
    return chosen && chosen !== linkedVisa ? patchVisaToArrival(await (await getBackend()).getVisaByKey(chosen), form) : {};
  }

  const records = createFormSaver<ArrivalMovementSet>({
    kind: 'arrival',
    headerKey: params.formKey,
    isCopy,
    profileKey: params.selectedProfileKey,
    read: (headerKey) => readOwn(headerKey, isCopy),
    save: saveArrival,

    open: async ({ rows, isOwn, isHandedIn }) => {
      const stored = rows?.arrivalDetail ?? null;
      plan.isLocked = isHandedIn || (isOwn && hasBoughtVisa(rows));
      linkedVisa = stored?.visaOption?.visaDetailKey;

      const values = openingValues({ edition, traveller: await traveller, stored, isCopy: isCopy && !isOwn, isLocked: plan.isLocked });
      const passportType = values.passportType ?? (await getDefaultPassportType().catch(() => null));
      return { ...values, ...paymentValues(rows), passportType, ...(isCountersForm(values) && (await counterValues(today(), values, edition))) };
    },
  });

  return {
    ...records,
    plan,
    isLocked: () => plan.isLocked,

    /**
     * Locks the visa if it was paid for on another device since the form was opened. Gives whether that is so. A visa that the form knows as refused can
     * still be in review for this device.
     */
    lockBought(visaDetail: VisaMovement): boolean {
      const rows = records.rows();
      const isNews = !plan.isLocked && !isRefused(rows.visaDetail) && hasBoughtVisa({ ...rows, visaDetail });
      plan.isLocked ||= isNews;
      return isNews;
    },

    /** `show` gets the traveller while the server is still being asked for the other answers. */
    load: async (show: (head: FormValues) => void = () => {}): Promise<FormValues> => {
      traveller = readTraveller(params).then((person) => {
        if (isCopy || !params.formKey) show(pickTruthy(person, 'photo', 'surname', 'givenName', 'passportType', 'passportNumber', 'nationality', 'email'));
        return person;
      });
      const [values] = await Promise.all([records.load(), traveller]);
      return values;
    },

    save: async (form: FormValues, isFinal: boolean, typed: readonly (keyof FormValues)[] = []): Promise<ArrivalMovementSet | null> => {
      const journey = isFinal ? {} : await journeyOfVisa(form);
      const saved = await records.save({ ...form, ...journey }, isFinal, typed);
      if (!saved) return null;
      linkedVisa = form.visaOption?.visaDetailKey;
      return { ...saved, values: { ...journey, ...saved.values } };
    },

    /** Other declarations of the traveller that are still valid. Null when they couldn't be searched for, which the traveller has been told. */
    findOthers: async (person: FormValues): Promise<readonly ArrivalMovement[] | null> =>
      plan.isLocked || !person.profile_key ? [] : checkExistArrivalProfile(person, validFrom()),
  };
}
