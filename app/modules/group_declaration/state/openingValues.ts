import { E_FORM_TYPE, TYPE_OF_ACCOMMODATION } from '@/shared/domain/forms/formChoices';
import type { FormValues, GroupMember } from '@/shared/domain/forms/formValues';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { storedValues, USUAL_JOURNEY } from '@/shared/domain/saves/reopenedForms';
import { pickTruthy } from '@/shared/utilities/fields';

/** The occupation and the phone number in the group's form are those of its first member. */
export const contactOf = (leader: GroupMember | undefined): FormValues =>
  pickTruthy(leader, 'occupationOption', 'occupation', 'phoneCountryCode', 'phoneNumber');

const { HOTEL, PRIVATE_RESIDENTIAL } = TYPE_OF_ACCOMMODATION;

/** Whether the group consists of citizens or of visitors, and the usual kind of accommodation for them. */
export const kindOf = (isKhmerCitizen: boolean): FormValues => ({ isKhmerCitizen, accommodationType: isKhmerCitizen ? PRIVATE_RESIDENTIAL : HOTEL });

interface Opening {
  /** Whether a new group is for citizens. */
  isCitizens: boolean;
  groupName?: string;
  /** The header and the members of the stored group that is being opened. */
  header: ArrivalMovement | null | undefined;
  members: readonly GroupMember[] | undefined;
}

/** The first values of the form: the presets, and over them the stored values. */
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
