import type { FormValues } from '@/shared/domain/forms/formValues';
import type { Edition } from '@/shared/domain/edition';
import { E_FORM_TYPE, SOCIAL_OPTIONS, TYPE_OF_ACCOMMODATION } from '@/shared/domain/forms/formChoices';
import { type ArrivalMovement, HELD_VISA } from '@/shared/domain/records/arrival';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { storedValues, USUAL_JOURNEY, withProfile } from '@/shared/domain/saves/reopenedForms';
import { initialVisaForm, isCitizen } from '@/shared/domain/travellers/travellerShapes';

export interface Opening {
  edition: Edition;
  /** The profile of the traveller for whom the form is opened, if there is one. */
  traveller: (TravellerDetail & { key?: string | null }) | null;
  /** The traveller's row of the stored declaration. */
  stored: ArrivalMovement | null;
  /** Whether the form makes a new declaration as a copy of the stored one. */
  isCopy: boolean;
  /** Whether the visa is settled, so that the declaration can't get another traveller either. */
  isLocked: boolean;
}

const DEFAULTS: FormValues = {
  type: E_FORM_TYPE.INDIVIDUAL,
  ...USUAL_JOURNEY,
  socialOption: SOCIAL_OPTIONS.WHATSAPP,
};

/** The details of a visa that the traveller holds, and the letters for a visa application. */
const VISA_PAPERS = [...Object.keys(HELD_VISA), 'refOtherDocumentsFiles'];

/** A copy is a new record with a new choice of visa, so it leaves out these fields. */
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

/** The form of the global edition doesn't ask for the details of a visa that the traveller has. Nobody could correct there what a copy says about the last one. */
const NOT_ASKED: Record<Edition, readonly string[]> = { global: Object.keys(HELD_VISA), mainland: [] };

/** The form's first values: the presets, over them the stored answers, over those the traveller's present profile. */
export function openingValues({ edition, traveller, stored, isCopy, isLocked }: Opening): FormValues {
  const profile = traveller && !isLocked ? initialVisaForm(traveller, edition) : null;
  const isSomeoneElse = Boolean(isCopy && profile && stored?.profile_key !== profile.profile_key);
  const answers = stored ? storedValues(stored, [...(isCopy ? [...NOT_COPIED, ...NOT_ASKED[edition]] : []), ...(isSomeoneElse ? VISA_PAPERS : [])]) : {};
  // In a copy for another traveller the profile replaces all personal data, even with empty fields.
  const values: FormValues = { ...DEFAULTS, ...(isSomeoneElse ? { ...answers, ...profile } : withProfile(answers, profile, edition)) };
  const isKhmerCitizen = isCitizen(values);
  const isAtHome = isKhmerCitizen && !answers.accommodationType;
  return {
    ...values,
    socialOption: values.socialOption ?? DEFAULTS.socialOption,
    isKhmerCitizen,
    ...(isAtHome && { accommodationType: TYPE_OF_ACCOMMODATION.PRIVATE_RESIDENTIAL, hotelNumber: values.phoneNumber }),
  };
}
