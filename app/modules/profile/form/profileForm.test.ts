import { beforeEach, expect, test, vi } from 'vitest';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { SOCIAL_OPTIONS } from '@/shared/domain/forms/formChoices';
import type { NewProfileParams, SelectProfileParams } from '@/shared/routeParameters/travellers';
import type { Navigation } from '@/shared/routes';
import { packingDataScan } from '@/shared/utilities/passportScan';
import { purposeOf } from '../select/choice';
import { mayRepeat, onContinue } from './nextScreen';
import { checkProfile, followProfile } from './profileRules';
import { initialStateCreateProfile, isOtherPassport, mapMrz } from './profileState';

const france = { key: 'FRA', alpha_2_code: 'FR', alpha_3_code: 'FRA', en_short_name: 'France' };
const japan = { key: 'JPN', alpha_2_code: 'JP', alpha_3_code: 'JPN', en_short_name: 'Japan' };
const zone = { documentNumber: 'X1234567', lastName: 'DUPONT', firstName: 'ANNE', sex: 'F', nationality: 'FRA', birthDate: '900517', expirationDate: '310203' };
const scan = packingDataScan(zone);

test('a passport fills in what could be read, and nothing else', () => {
  expect(mapMrz(scan, france)).toMatchObject({
    passportNumber: 'X1234567',
    surname: 'DUPONT',
    givenName: 'ANNE',
    gender: { en_name: 'Female' },
    dateOfBirth: new Date(1990, 4, 17),
    passportExpiry: new Date(2031, 1, 3),
    nationality: france,
    birthCountry: france,
    phoneCountryCode: { callingCode: '33' },
    socialOption: SOCIAL_OPTIONS.WHATSAPP,
  });
  const unreadable = packingDataScan({ ...zone, sex: '', birthDate: '901332', expirationDate: '' });
  expect(mapMrz(unreadable)).toMatchObject({
    gender: null,
    dateOfBirth: null,
    passportExpiry: null,
    nationality: null,
    passportType: null,
    phoneCountryCode: { callingCode: '855' },
  });
});

test('a stored profile comes back as it was, by the days that its keys name', () => {
  const stored = {
    key: 'anne',
    dob_key: 19900517,
    dateOfBirth: new Date(1990, 4, 16, 17),
    passportExpiry: { seconds: new Date(2031, 1, 3).getTime() / 1000 },
    occupation: 'Cook',
  };
  expect(initialStateCreateProfile(stored)).toMatchObject({
    dateOfBirth: new Date(1990, 4, 17),
    passportExpiry: new Date(2031, 1, 3),
    occupation: 'Cook',
    occupationOption: { order: 999 },
    photo: null,
  });
});

test.each([
  [null, false],
  [' x1234567 ', false],
  ['Y7', true],
])('with the number %j the form is another traveller’s: %s', (known, isOther) => {
  expect(isOtherPassport(known, scan)).toBe(isOther);
});

const now = new Date(2026, 11, 23);
const complete: FormValues = {
  passportNumber: 'X 12',
  passportExpiry: now,
  surname: "d'Árbol-Cruz",
  givenName: 'Anne',
  dateOfBirth: now,
  email: 'none',
  phoneNumber: '0',
};

test.each<[FormValues, object, string]>([
  [{}, {}, ''],
  [{ passportExpiry: new Date(2026, 11, 22) }, {}, 'passportExpiry'],
  [{ passportExpiry: new Date(2027, 5, 22) }, { passportExpirationMonth: 6 }, 'passportExpiry'],
  [{ passportExpiry: new Date(2027, 5, 23) }, { passportExpirationMonth: 6 }, ''],
  [{ givenName: 'Ann3', surname: '@' }, {}, 'givenName surname'],
  [{ surname: '', dateOfBirth: new Date(2026, 11, 24) }, {}, 'dateOfBirth'],
  [{}, { required_full_contact: true }, 'email'],
])('%j with the configuration %j is wrong in: %s', (values, config, wrong) => {
  expect(Object.keys(checkProfile({ ...complete, ...values }, 'global', config, now)).join(' ')).toBe(wrong);
});

test('the mainland edition also looks at passport numbers and telephones', () => {
  expect(Object.keys(checkProfile(complete, 'mainland', {}, now))).toEqual(['passportNumber', 'phoneNumber']);
});

test('countries bring others with them, and take nothing away that was chosen', () => {
  expect(followProfile('global', 'nationality', { nationality: japan })).toMatchObject({ birthCountry: japan, phoneCountryCode: { callingCode: '81' } });
  expect(
    followProfile('global', 'nationality', { nationality: japan, birthCountry: france, phoneNumber: '612', phoneCountryCode: { callingCode: '33' } }),
  ).toEqual({});
  expect(followProfile('mainland', 'nationality', { nationality: japan })).toMatchObject({ passportType: null, phoneCountryCode: { callingCode: '81' } });
  expect(followProfile('mainland', 'birthCountry', { birthCountry: japan })).toMatchObject({ nationality: japan });
  expect(followProfile('mainland', 'birthCountry', { birthCountry: japan, nationality: france })).toEqual({});
  expect(followProfile('global', 'birthCountry', { birthCountry: japan })).toEqual({});
});

const navigation = { dispatch: vi.fn(), goBack: vi.fn() };
beforeEach(() => vi.clearAllMocks());

test.each<[NewProfileParams, 'global' | 'mainland', string]>([
  [{ is_create_profile: true, is_submit_visa: true }, 'global', 'SELECT_PROFILE'],
  [{ selectedProfileKey: 'anne', isVisaForm: true }, 'global', 'back'],
  [{ is_view_create_profile: true, isVisaForm: true }, 'global', 'back'],
  [{ is_submit_visa: true, is_submit_arrival: true }, 'global', 'APPLY_VISA_FORM'],
  [{}, 'global', 'APPLY_ARRIVAL_FORM'],
  [{}, 'mainland', 'back'],
  [{ cardType: 'CAM' }, 'mainland', 'APPLY_ARRIVAL_FORM'],
  [{ isVisaForm: true, cardType: 'FOREIGN' }, 'mainland', 'APPLY_VISA_FORM'],
])('a profile saved for %j (%s) leads to: %s', (params, edition, next) => {
  onContinue(navigation as unknown as Navigation, { key: 'anne' }, params, edition);
  const opened = (navigation.dispatch.mock.lastCall?.[0] as { payload: { name: string } } | undefined)?.payload.name;
  expect(opened ?? (navigation.goBack.mock.calls.length > 0 && 'back')).toBe(next);
});

test.each<[SelectProfileParams, string]>([
  [{ is_submit_visa: true, cardType: 'FOREIGN' }, 'APPLY_VISA_FORM'],
  [{ eVisaOnline: true }, 'APPLY_VISA_FORM'],
  [{ is_submit_arrival: true }, 'APPLY_ARRIVAL_FORM'],
])('a new traveller of a list that was opened for %j goes on to: %s', (params, next) => {
  onContinue(navigation as unknown as Navigation, { key: 'anne' }, purposeOf(params), 'mainland');
  expect(navigation.dispatch).toHaveBeenCalledWith(expect.objectContaining({ payload: expect.objectContaining({ name: next }) as unknown }));
});

test('only a new declaration can be one too many', () => {
  expect(mayRepeat({ is_submit_arrival: true }, 'global')).toBe(true);
  expect(mayRepeat({ is_submit_arrival: true }, 'mainland')).toBe(false);
  expect(mayRepeat({ selectedProfileKey: 'anne' }, 'global')).toBe(false);
});
