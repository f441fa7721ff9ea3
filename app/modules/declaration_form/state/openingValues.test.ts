/*
 * Checks what a declaration's form holds when it opens, depending on the traveller's profile, a
 * stored declaration, the edition, and whether the form is a copy or locked. The profile `anna`
 * and the declaration `stored` differ on purpose in surname and telephone number, so a result
 * shows which of the two it was taken from. Each test changes a few inputs through `open` and
 * compares the fields that matter.
 */
import { expect, test } from 'vitest';
import { TYPE_OF_ACCOMMODATION, VEHICLE_TYPE } from '@/shared/domain/forms/formChoices';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import { openingValues, type Opening } from './openingValues';

const FRANCE = { key: 'FRA', alpha_3_code: 'FRA', alpha_2_code: 'FR' };
/**
 * Her `photo` is null, so a photo in the result can only come from the stored declaration.
 */
const anna = {
  key: 'anna',
  surname: 'MARTIN',
  nationality: FRANCE,
  passportType: { key: 'ordinary' },
  phoneNumber: '612',
  email: 'profile@example.com',
  photo: null,
};

const stored: ArrivalMovement = {
  key: 'row',
  headerKey: 'header',
  profile_key: 'anna',
  surname: 'MARTEN',
  nationality: FRANCE,
  passportType: { key: 'ordinary' },
  phoneNumber: '999',
  photo: { key: 'p', downloadUrl: 'https://photo' },
  modeOfTravel: 'LAND',
  vehicleType: VEHICLE_TYPE.BUS,
  accommodationType: TYPE_OF_ACCOMMODATION.PRIVATE_RESIDENTIAL,
  hotelNumber: '777',
  visaOption: VISA_OPTIONS.VISA_EXTENSION,
  exist_visa_no: 'V1',
  application_no: '17',
  confirmDeclaration: true,
};

/**
 * The defaults describe a new, unlocked declaration of Anna's in the global edition. Whatever a
 * test passes replaces them.
 */
const open = (opening: Partial<Opening>) => openingValues({ edition: 'global', traveller: anna, stored: null, isCopy: false, isLocked: false, ...opening });

test('a new declaration begins with the traveller and the usual journey', () => {
  expect(open({})).toMatchObject({
    profile_key: 'anna',
    isKhmerCitizen: false,
    modeOfTravel: 'AIR',
    accommodationType: { key: 'HOTEL' },
    socialOption: { key: 'WHATSAPP' },
    phoneCountryCode: { callingCode: '33' },
  });
  // A citizen starts at a private residence instead of a hotel, and is reached there by their own
  // number, so `hotelNumber` becomes the profile's 612.
  const citizen = { ...anna, nationality: { key: 'KHM', alpha_3_code: 'KHM' } };
  expect(open({ traveller: citizen })).toMatchObject({ isKhmerCitizen: true, accommodationType: { key: 'PRIVATE_RESIDENTIAL' }, hotelNumber: '612' });
});

test('a stored declaration comes back as it was left, with who the traveller is now', () => {
  // These come from the stored declaration in the cases below that use them, whatever happens to
  // the traveller's name and number.
  const kept = {
    photo: stored.photo,
    modeOfTravel: 'LAND',
    vehicleType: VEHICLE_TYPE.BUS,
    hotelNumber: '777',
    visaOption: { key: 'VISA_EXTENSION' },
  };
  expect(open({ stored })).toMatchObject({ ...kept, surname: 'MARTIN', phoneNumber: '612', email: 'profile@example.com' });
  // Only the global edition's forms give an e-mail address to the profile, and only they ask for the telephone number.
  const typed = { ...stored, email: 'typed@example.com' };
  // The e-mail address depends on the edition: global takes the profile's over the typed one,
  // mainland keeps the typed one. The telephone number is the profile's, 612, in both.
  expect(open({ stored: typed })).toMatchObject({ email: 'profile@example.com' });
  expect(open({ stored: typed, edition: 'mainland' })).toMatchObject({ ...kept, phoneNumber: '612', email: 'typed@example.com' });
  // After a declaration was handed in, nobody changes its traveller.
  const handedIn = open({ stored, isLocked: true, traveller: { ...anna, passportType: { key: 'diplomatic' } } });
  // Once locked, the stored MARTEN and 999 stand, and the missing e-mail address isn't filled in
  // from the profile. The visa stays as well, although the profile's passport is now a diplomatic
  // one, which would clear it in an open form.
  expect(handedIn).toMatchObject({ ...kept, surname: 'MARTEN', phoneNumber: '999' });
  expect(handedIn.email).toBeUndefined();
  expect(open({ stored, traveller: null })).toMatchObject({ ...kept, surname: 'MARTEN' });
});

test('another passport asks for another visa', () => {
  // The stored visa was chosen for an ordinary passport, so a different type empties the choice. A
  // different nationality does the same.
  expect(open({ stored, traveller: { ...anna, passportType: { key: 'diplomatic' } } })).toMatchObject({
    passportType: { key: 'diplomatic' },
    visaOption: null,
    visaType: null,
  });
  expect(open({ stored, traveller: { ...anna, nationality: { key: 'DEU', alpha_3_code: 'DEU' } } })).toMatchObject({ visaOption: null });
  // The picture has to show the passport that the declaration names.
  const [former, renewed] = ['X1', 'X2'].map((passportNumber) => ({ passportNumber, passport: { key: passportNumber, downloadUrl: 'https://scan' } }));
  // The declaration has passport X1 with its scan and the profile has X2 with another. Number and
  // picture must both change to X2, since a mixture would show the wrong document.
  const draft = { stored: { ...stored, ...former }, traveller: { ...anna, ...renewed } };
  for (const edition of ['global', 'mainland'] as const) expect(open({ ...draft, edition })).toMatchObject(renewed!);
});

test('a copy takes the journey and the answers, not the records, the visa or another traveller', () => {
  const copy = open({ stored, isCopy: true });
  // The journey is the stored one, but the number is the profile's 612 and not the stored 999.
  expect(copy).toMatchObject({ modeOfTravel: 'LAND', hotelNumber: '777', phoneNumber: '612' });
  expect(copy.confirmDeclaration).toBeUndefined();
  // Copied keys would tie the new declaration to the records of the old one, so they have to be
  // absent.
  for (const field of ['key', 'headerKey', 'visaOption', 'application_no'] as const) expect(copy[field]).toBeUndefined();
  // Only the mainland edition's form shows the details of a visa that the traveller has, so only there can they be corrected.
  expect(copy.exist_visa_no).toBeUndefined();
  expect(open({ stored, isCopy: true, edition: 'mainland' }).exist_visa_no).toBe('V1');
  // Bo has no number or photo, and both must stay null: falling back to the stored values would
  // put Anna's 999 and her picture into Bo's declaration. Her visa number V1 is dropped too, even
  // in the mainland edition.
  const other = open({ stored, isCopy: true, edition: 'mainland', traveller: { ...anna, key: 'bo', surname: 'LI', phoneNumber: null } });
  expect(other).toMatchObject({ profile_key: 'bo', surname: 'LI', phoneNumber: null, photo: null, modeOfTravel: 'LAND' });
  expect(other.exist_visa_no).toBeUndefined();
});
