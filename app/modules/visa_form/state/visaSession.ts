/*
 * Loads and saves the record of one visa application, and prepares the values with which its form
 * opens. Its closures share three variables: the profile as a promise, the handed-in flag and the
 * clock. `load` starts reading the profile before the records, and `open` waits for that same
 * promise when it builds the values. The flag stays false until `open` has run.
 */
import { createRecordSession, readApplication } from '@/app/modules/form';
import { mapCopyHeaderVisaForm } from '@/app/modules/visa';
import { getEdition } from '@/shared/edition';
import { saveVisaOnline } from '@/services/records/formSaves';
import type { VisaRecordSet } from '@/shared/domain/builders/visaBuild';
import { E_FORM_TYPE } from '@/shared/domain/formChoices';
import type { FormValues } from '@/shared/domain/formValues';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { storedValues, USUAL_JOURNEY, withProfile } from '@/shared/domain/reopenedForms';
import { initialVisaForm } from '@/shared/domain/travellerForms';
import type { ApplyVisaParams } from '@/shared/routeParameters/visas';
import { getDefaultPassportType } from '@/storage/defaultPassportType';
import { readProfile } from '@/storage/readProfile';

/** One opening of the form of one traveller's visa application: what it begins with, and how it is saved. */
export function createVisaSession({ visaHeaderKey, is_copy: isCopy, selectedProfileKey }: ApplyVisaParams) {
  const edition = getEdition();
  let traveller: Promise<TravellerDetail | null> = Promise.resolve(null);
  let isHandedIn = false;
  let now = new Date();

  const readTraveller = async () => {
    const profile = selectedProfileKey ? await readProfile(selectedProfileKey) : null;
    return profile && initialVisaForm(profile, edition);
  };

  const records = createRecordSession<VisaRecordSet>({
    kind: 'visa',
    headerKey: visaHeaderKey,
    isCopy,
    profileKey: selectedProfileKey,
    read: readApplication,
    save: saveVisaOnline,

    open: async ({ rows, isOwn, isHandedIn: isWithOfficers }) => {
      // Comes before the values are built, because the profile is chosen by this flag: a handed-in
      // application gets null there and does not wait for the traveller.
      isHandedIn = isWithOfficers;
      const { visaHeader, visaDetail } = rows ?? {};
      const answers = isCopy && !isOwn && visaHeader ? mapCopyHeaderVisaForm(visaHeader) : visaDetail;
      const values = withProfile(answers ? storedValues(answers) : {}, isHandedIn ? null : await traveller);
      // Later spreads win, so an answer replaces the usual journey. The default passport type is
      // read only when the values have none, and a failed read gives null instead of failing the
      // opening.
      return {
        type: E_FORM_TYPE.INDIVIDUAL,
        ...USUAL_JOURNEY,
        ...values,
        passportType: values.passportType ?? (await getDefaultPassportType().catch(() => null)),
      };
    },
  });

  return {
    ...records,
    /** The officers have it: there is nothing to fill in any more. */
    isHandedIn: () => isHandedIn,
    now: () => now,
    followClock: (serverTime: Date) => void (now = serverTime),

    /** `show` gets whose form it is while the server is still asked for the rest. */
    load: async (show: (head: FormValues) => void): Promise<FormValues> => {
      // Has to be assigned before `records.load()` is called, or `open` would find the null from
      // above.
      traveller = readTraveller().then((person) => {
        if (person) show(person);
        return person;
      });
      const [values] = await Promise.all([records.load(), traveller]);
      return values;
    },
  };
}
