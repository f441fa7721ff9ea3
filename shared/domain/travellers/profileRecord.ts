/*
 * Builds the record of a traveller's profile from the values of a form, for a new profile as well
 * as for an edit. Key, creator and status come from the stored profile where it has them, and the
 * form supplies the traveller's own data. The form's answers are spread in first, and the fields
 * after them replace those that need trimming, another shape or a derived day key, so their order
 * matters. Nothing is written here; the caller gets the record back.
 */
import { formatFormDate, isTimeMarker, pageKey, toDateKey } from '@/shared/utilities/dates';
import { keysOf, pickAnswers } from '@/shared/utilities/fields';
import { generateKeywords } from '@/shared/utilities/keywords';
import { toZoneName } from '@/shared/utilities/latinLetters';
import type { Edition } from '../edition';
import { occupationText } from '../forms/choiceTexts';
import { mapCountryFieldOut, mapFlagOutOfCountry, toNationalityObj } from './countryShapes';
import { phoneNumberOf } from './travellerShapes';
import type { FileData } from '../records/files';
import { type Profile, TRAVELLER, type TravellerDetail } from '../records/traveller';
import type { ServerTimeMarker } from '../records/values';
import { STATUS_OBJ_V2 } from '../statuses/statuses';
import { toTravelPurposeAndOccupation } from '../forms/optionShapes';

interface ProfileSave {
  edition: Edition;
  form: TravellerDetail;
  /**
   * Becomes the creator only if the stored profile names none, so an edit by another user leaves
   * `created_by` alone.
   */
  uid: string;
  /** The stored profile that is being edited. */
  existing: Profile | null;
  /** Null removes the picture; undefined keeps the stored picture. */
  passport?: FileData | null;
  /**
   * Set after the form's answers, so an undefined here also replaces a null that those may give.
   */
  photo?: FileData | null;
  /** The key of a new profile. */
  newKey: string;
  /**
   * Goes into `updated_at` with each save, and into `created_at` when formatting the stored time
   * gives nothing.
   */
  marker: ServerTimeMarker;
}

/** The record of a traveller's profile, ready to be stored. */
export function profileRecord({ edition, form, uid, existing, passport, photo, newKey, marker }: ProfileSave): Profile {
  const { phoneCountryCode } = form;
  // The number without its calling code, or null. The global edition puts the code in front again
  // for `phone`: 855 and 12345678 give 85512345678.
  const phoneNumber = phoneNumberOf(form);
  const email = form.email?.trim();
  // The converted spelling goes into the keywords as well as the record, so both hold the same
  // name.
  const surname = form.surname && toZoneName(form.surname).trim();
  const givenName = form.givenName && toZoneName(form.givenName).trim();
  const createdAt = existing?.created_at;
  return {
    key: existing?.key || newKey,
    pageKey: existing?.pageKey || pageKey(),
    created_by: existing?.created_by || uid,
    // An undefined field isn't written, so the stored time stays. A profile that was just saved only has the marker for that time.
    created_at: isTimeMarker(createdAt) ? undefined : (formatFormDate(createdAt, 'milliseconds') ?? marker),
    updated_at: marker,
    createdDateKey: existing?.createdDateKey || toDateKey(),
    status: existing?.status ?? STATUS_OBJ_V2.ACTIVE,
    isDeleted: existing?.isDeleted === true,
    keywords: generateKeywords([email, phoneNumber, form.passportNumber, surname, givenName].filter(Boolean)),
    ...pickAnswers(form, ...keysOf(TRAVELLER)),
    passport,
    photo,
    passportNumber: form.passportNumber?.trim().toUpperCase(),
    passportExpiry: form.passportExpiry,
    passportExpiryKey: toDateKey(form.passportExpiry),
    surname,
    givenName,
    dateOfBirth: form.dateOfBirth,
    dob_key: toDateKey(form.dateOfBirth),
    birthCountry: mapCountryFieldOut(form.birthCountry),
    nationality: toNationalityObj(form.nationality),
    ...(edition === 'global' && { phone: phoneCountryCode?.callingCode && phoneNumber ? phoneCountryCode.callingCode + phoneNumber : null }),
    phoneCountryCode: mapFlagOutOfCountry(phoneCountryCode),
    phoneNumber,
    email: edition === 'global' ? email : email || null,
    occupation: occupationText(form),
    occupationOption: toTravelPurposeAndOccupation(form.occupationOption),
    socialText: form.socialText?.trim() || null,
  };
}
