import { E_FORM_TYPE, TYPE_OF_ACCOMMODATION } from '@/shared/domain/forms/formChoices';
import type { FormValues, GroupMember } from '@/shared/domain/forms/formValues';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { storedValues, USUAL_JOURNEY } from '@/shared/domain/forms/reopenedForms';
import { pickFields } from '@/shared/utilities/fields';

/** A group is reached through the first of its members: what its form says of occupation and phone is theirs. */
export const CONTACT = ['occupationOption', 'occupation', 'phoneCountryCode', 'phoneNumber'] as const;

export const contactOf = (leader: GroupMember | undefined): FormValues => pickFields(leader, ...CONTACT);

const { HOTEL, PRIVATE_RESIDENTIAL } = TYPE_OF_ACCOMMODATION;

/** Whose group it is, and where they usually stay. */
export const kindOf = (isKhmerCitizen: boolean): FormValues => ({ isKhmerCitizen, accommodationType: isKhmerCitizen ? PRIVATE_RESIDENTIAL : HOTEL });

interface Opening {
  /** A new group is one of citizens. */
  isCitizens: boolean;
  groupName?: string;
  /** The stored group that is opened, and who travels in it. */
  header: ArrivalMovement | null | undefined;
  members: readonly GroupMember[] | undefined;
}

/** What the form shows when it opens: the presets, and over them what is stored. */
export function openingValues({ isCitizens, groupName, header, members }: Opening): FormValues {
  const stored: FormValues = header ? storedValues(header) : {};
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
