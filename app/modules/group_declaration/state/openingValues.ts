import type { Edition } from '@/shared/domain/edition';
import { E_FORM_TYPE, TYPE_OF_ACCOMMODATION } from '@/shared/domain/formChoices';
import type { FormRows, GroupMember } from '@/shared/domain/builders/formSave';
import type { FormValues } from '@/shared/domain/formValues';
import type { Profile } from '@/shared/domain/records/traveller';
import { storedValues, USUAL_JOURNEY, withProfile } from '@/shared/domain/reopenedForms';
import { initialVisaForm } from '@/shared/domain/travellerShapes';
import { pickFields } from '@/shared/utilities/fields';

/** A group is reached through the first of its members: what its form says of occupation and phone is theirs. */
export const CONTACT = ['occupationOption', 'occupation', 'phoneCountryCode', 'phoneNumber'] as const;

export const contactOf = (leader: GroupMember | undefined): FormValues => pickFields(leader, ...CONTACT);

const { HOTEL, PRIVATE_RESIDENTIAL } = TYPE_OF_ACCOMMODATION;

/** Whose group it is, and where they usually stay. */
export const kindOf = (isKhmerCitizen: boolean): FormValues => ({ isKhmerCitizen, accommodationType: isKhmerCitizen ? PRIVATE_RESIDENTIAL : HOTEL });

interface Opening {
  edition: Edition;
  /** A new group is one of citizens. */
  isCitizens: boolean;
  groupName?: string;
  /** The stored group that is opened. */
  rows: FormRows | null;
  /** The members' profiles, as far as they are known; none for a group that was handed in. */
  profiles: readonly Profile[];
}

/** What the form shows when it opens: the presets, over them what is stored, with who the members are now. */
export function openingValues({ edition, isCitizens, groupName, rows, profiles }: Opening): FormValues {
  const stored: FormValues = rows?.arrivalHeader ? storedValues(rows.arrivalHeader) : {};
  const members = rows?.groupMembers?.map((member): GroupMember => {
    const profile = profiles.find(({ key }) => key === member.profile_key);
    return profile ? withProfile(member, initialVisaForm(profile, edition)) : member;
  });
  return {
    groupName,
    ...USUAL_JOURNEY,
    ...kindOf(stored.isKhmerCitizen ?? isCitizens),
    ...stored,
    type: E_FORM_TYPE.GROUP,
    members,
    ...contactOf(members?.[0]),
  };
}
