/*
 * Pins menu rows, status labels and avatar colours to literal results. The menu checks compare
 * only keys, in order, so reordering the shared table fails them while a changed glyph or text
 * does not.
 */
import { expect, it } from 'vitest';
import { avatarColors } from './travellers/avatarColors';
import { arrivalMenu, profileMenu, visaMenu } from './menus';
import { getArrivalStatusText, getVisaStatusText } from './statuses/statusLabels';
import { STATUS_OBJ_V2, VISA_STATUS_OBJ } from './statuses/statuses';

const keys = (rows: readonly { key: string }[]) => rows.map(({ key }) => key);
const locked = { disable_edit_arrival: true, disable_delete_arrival: true };

it('offers in each menu what can be done there', () => {
  expect(keys(arrivalMenu('global', null))).toEqual(['COPY_FOR_NEW_PROFILE', 'COPY', 'EDIT', 'DELETE']);
  expect(keys(arrivalMenu('global', locked))).toEqual(['COPY_FOR_NEW_PROFILE', 'COPY']);
  // The row for a new profile has a null mainland glyph, so it is gone before the delete lock
  // applies.
  expect(keys(arrivalMenu('mainland', null, { disable_delete: true }))).toEqual(['COPY', 'EDIT']);
  expect(keys(profileMenu('global'))).toEqual(['EDIT', 'DELETE']);
  expect(keys(visaMenu('global', null, true))).toEqual(['EDIT', 'DELETE']);
  // Mainland takes the profile menu, which receives no configuration, so these locks remove
  // nothing.
  expect(keys(visaMenu('mainland', locked, false))).toEqual(['EDIT', 'DELETE']);
});

it('names a status by its key, and nothing it does not know', () => {
  const { ACTIVE, SUBMITTED, REJECTED } = STATUS_OBJ_V2;
  // The key decides, not the text: key 2 gives "Drafted" despite its "Draft", while key 6 and null
  // give an empty string.
  expect([ACTIVE, SUBMITTED, REJECTED, { key: 2, text: 'Draft' }, { key: 6 }, null].map(getArrivalStatusText)).toEqual([
    'Submitted',
    'Submitted',
    'Refused',
    'Drafted',
    '',
    '',
  ]);
  expect([VISA_STATUS_OBJ.GRANTED, VISA_STATUS_OBJ.DELETED].map(getVisaStatusText)).toEqual(['Granted', '']);
});

it('gives letters of both scripts their colours', () => {
  expect(avatarColors('K')).toEqual(['#a0de7e', '#54cb68']);
  expect(avatarColors('ក')).toEqual(avatarColors('k'));
  // A digit or an empty string still gets a colour pair, that of "a".
  expect([avatarColors('ហ'), avatarColors('7'), avatarColors('')]).toEqual([avatarColors('a'), avatarColors('a'), avatarColors('a')]);
});
