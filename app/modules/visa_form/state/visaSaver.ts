import { createFormSaver, readApplication } from '@/app/modules/saved_forms';
import { saveVisaOnline } from '@/services/records/formSaves';
import type { FormRows } from '@/shared/domain/saves/formSave';
import type { VisaRecordSet } from '@/shared/domain/applications/visaBuild';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import type { FormValues } from '@/shared/domain/forms/formValues';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { storedValues, USUAL_JOURNEY, withProfile } from '@/shared/domain/saves/reopenedForms';
import { initialVisaForm } from '@/shared/domain/travellers/travellerShapes';
import { getEdition } from '@/shared/edition';
import type { ApplyVisaParams } from '@/shared/routeParameters/visas';
import { getDefaultPassportType } from '@/storage/defaultPassportType';
import { membersNow } from '@/storage/membersNow';
import { readProfile } from '@/storage/readProfile';
import { mapCopyHeaderVisaForm } from './copyApplication';

/** Prepares the first values of a visa application's form, for one traveller or a group, and saves the form. */
export function createVisaSaver({ visaHeaderKey, visaKey, is_copy: isCopy, selectedProfileKey }: ApplyVisaParams, isGroup: boolean) {
  const edition = getEdition();
  /** The form's only traveller, or the leader of the group. */
  let traveller: Promise<TravellerDetail | null> = Promise.resolve(null);
  let isHandedIn = false;

  const readTraveller = async () => {
    const profile = selectedProfileKey ? await readProfile(selectedProfileKey) : null;
    return profile && initialVisaForm(profile, edition);
  };

  async function openingAnswers({ visaHeader, visaDetail, groupMembers }: FormRows, isPattern: boolean): Promise<FormValues> {
    if (isPattern) {
      // The traveller's own row has their documents, including those that were added during the review.
      const pattern = groupMembers?.find(({ visa_key }) => visa_key === visaKey) ?? visaDetail;
      return pattern ? storedValues(mapCopyHeaderVisaForm(pattern)) : {};
    }
    if (!isGroup) return visaDetail ? storedValues(visaDetail) : {};
    const members = await membersNow(groupMembers ?? [], edition);
    const leader = members[0] ? initialVisaForm(members[0], edition) : {};
    return { ...(visaHeader && storedValues(visaHeader)), ...leader, members };
  }

  const records = createFormSaver<VisaRecordSet>({
    kind: isGroup ? 'groupVisa' : 'visa',
    headerKey: visaHeaderKey,
    isCopy,
    profileKey: isGroup ? undefined : selectedProfileKey,
    read: (headerKey) => readApplication(headerKey, visaKey),
    save: saveVisaOnline,

    open: async ({ rows, isOwn, isHandedIn: isWithOfficers }) => {
      isHandedIn = isWithOfficers;
      const values = withProfile(await openingAnswers(rows ?? {}, Boolean(isCopy && !isOwn)), isHandedIn || isGroup ? null : await traveller, edition);
      return {
        ...USUAL_JOURNEY,
        ...values,
        type: isGroup ? E_FORM_TYPE.GROUP : E_FORM_TYPE.INDIVIDUAL,
        passportType: values.passportType ?? (await getDefaultPassportType().catch(() => null)),
      };
    },
  });

  return {
    ...records,
    /** Whether the officers have the application, so that there is nothing to fill in. */
    isHandedIn: () => isHandedIn,

    /** `show` gets the traveller while the server is still being asked for the other answers. */
    load: async (show: (head: FormValues) => void): Promise<FormValues> => {
      traveller = readTraveller().then((person) => {
        if (person) show(person);
        return person;
      });
      const [values] = await Promise.all([records.load(), traveller]);
      return values;
    },
  };
}
