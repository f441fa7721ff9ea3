/*
 * Loads a group's declaration into the form and saves it again, on top of the general form saver.
 * Opening reads the rows, brings the stored members up to date and lays the stored answers over
 * the presets. Saving first completes the members' pictures and then hands the form on.
 */
import { createFormSaver, readDeclaration } from '@/app/modules/saved_forms';
import { counterValues } from '@/app/modules/required_fields';
import { getEdition } from '@/shared/edition';
import { saveArrival } from '@/services/records/formSaves';
import { today } from '@/services/today';
import { isCountersForm } from '@/services/session/counter';
import type { ArrivalMovementSet } from '@/shared/domain/declarations/arrivalBuild';
import type { FormValues, GroupMember } from '@/shared/domain/forms/formValues';
import { paymentValues } from '@/shared/domain/saves/reopenedForms';
import type { GroupArrivalParams } from '@/shared/routeParameters/declarations';
import { membersNow, profilesOf } from '@/storage/membersNow';
import { openingValues } from './openingValues';

async function readGroup(headerKey: string) {
  const rows = await readDeclaration(headerKey);
  // A declaration that wasn't found passes through; an existing one without a list of members is
  // refused.
  if (rows && !rows.groupMembers) throw new Error('This is the declaration of one traveller');
  return rows;
}

/** If a new picture was lost when the app ended, the member gets the picture of their profile. */
async function withPictures(members: readonly GroupMember[]): Promise<readonly GroupMember[]> {
  // Profiles are looked up just for members who lack a photo or a passport picture.
  const profiles = await profilesOf(members.filter(({ photo, passport }) => !photo || !passport));
  return members.map((member) => {
    const profile = profiles.find(({ key }) => key === member.profile_key);
    return profile ? { ...member, photo: member.photo ?? profile.photo, passport: member.passport ?? profile.passport } : member;
  });
}

/** Prepares the form's first values, and saves the form. */
export function createGroupSaver({ formKey, cardType, groupName }: GroupArrivalParams) {
  const edition = getEdition();
  const isCitizens = cardType === 'CAM';
  // This stays false until `open` has run, so callers get a function that reads the current value.
  let isHandedIn = false;
  const records = createFormSaver<ArrivalMovementSet>({
    kind: isCitizens ? 'groupArrival/citizens' : 'groupArrival',
    headerKey: formKey,
    read: readGroup,
    save: saveArrival,
    open: async ({ rows, isHandedIn: isWithOfficers }) => {
      isHandedIn = isWithOfficers;
      const stored = rows?.groupMembers;
      const members = stored && (await membersNow(stored, edition, isHandedIn));
      const values = openingValues({ isCitizens, groupName, header: rows?.arrivalHeader, members });
      // Later values win: those of the payment replace the opening values, and those of the
      // counter replace both.
      return { ...values, ...paymentValues(rows), ...(isCountersForm(values) && (await counterValues(today(), values, edition))) };
    },
  });
  const save = async (form: FormValues, isFinal: boolean, typed?: readonly (keyof FormValues)[]) =>
    records.save({ ...form, members: form.members && (await withPictures(form.members)) }, isFinal, typed);
  // `save` has to follow the spread, or the general one would skip the pictures.
  return { ...records, save, isHandedIn: () => isHandedIn };
}
