import type { FormValues } from '@/shared/domain/forms/formValues';
import type { Edition } from '@/shared/domain/edition';
import { E_FORM_TYPE, SOCIAL_OPTIONS, TYPE_OF_ACCOMMODATION } from '@/shared/domain/forms/formChoices';
import { type ArrivalMovement, HELD_VISA } from '@/shared/domain/records/arrival';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { storedValues, USUAL_JOURNEY, withProfile } from '@/shared/domain/forms/reopenedForms';
import { initialVisaForm, isCitizen } from '@/shared/domain/travellers/travellerShapes';

export interface Opening {
  edition: Edition;
  /** The traveller's profile, where the form is opened for one. */
  traveller: (TravellerDetail & { key?: string | null }) | null;
  /** The traveller's row of the declaration that is opened. */
  stored: ArrivalMovement | null;
  /** The form copies the stored declaration into a new one. */
  isCopy: boolean;
  /** The visa is settled, and with it whose declaration it is. */
  isLocked: boolean;
}

const DEFAULTS: FormValues = {
  type: E_FORM_TYPE.INDIVIDUAL,
  ...USUAL_JOURNEY,
  socialOption: SOCIAL_OPTIONS.WHATSAPP,
};

/** A visa that a traveller holds, and the letters for the one that they apply for. */
const VISA_PAPERS = [...Object.keys(HELD_VISA), 'refOtherDocumentsFiles'];

/** A copy is a record of its own, on which the visa is chosen anew. */
const NOT_COPIED = [
  'headerKey',
  'visa_key',
  'invoice_id',
  'created_by',
  'created_at',
  'arrival_header_key',
  'arrival_movement_key',
  'visa_header_key',
  'visa_detail_key',
  'visaType',
  'visaOption',
  'application_no',
  'application_date',
  'status',
  'type',
  'groupName',
  // Each traveller confirms their own answers.
  'confirmDeclaration',
  'isConfirmed',
];

/** What the form shows when it opens: the presets, over them what is stored, over that who the traveller is now. */
export function openingValues({ edition, traveller, stored, isCopy, isLocked }: Opening): FormValues {
  const profile = traveller && !isLocked ? initialVisaForm(traveller, edition) : null;
  const isSomeoneElse = Boolean(isCopy && profile && stored?.profile_key !== profile.profile_key);
  const answers = stored ? storedValues(stored, [...(isCopy ? NOT_COPIED : []), ...(isSomeoneElse ? VISA_PAPERS : [])]) : {};
  // In a copy for another traveller the profile replaces all of the former one's data, also where it is empty.
  const values: FormValues = { ...DEFAULTS, ...(isSomeoneElse ? { ...answers, ...profile } : withProfile(answers, profile)) };
  const isKhmerCitizen = isCitizen(values);
  const isAtHome = isKhmerCitizen && !answers.accommodationType;
  return {
    ...values,
    socialOption: values.socialOption ?? DEFAULTS.socialOption,
    isKhmerCitizen,
    ...(isAtHome && { accommodationType: TYPE_OF_ACCOMMODATION.PRIVATE_RESIDENTIAL, hotelNumber: values.phoneNumber }),
  };
}
