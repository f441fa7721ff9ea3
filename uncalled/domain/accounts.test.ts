/*
 * Checks how records of users and offices are shortened, how a picked picture becomes a file
 * record, and what a permission allows. The id maker is passed in, so the expected records can be
 * written out in full.
 */
import { expect, it } from 'vitest';
import { mapShortOfficerProfile, toDepartmentNoWorkplace, toUserAccount, toUserObject, transformFormToHeader } from './accounts';
import { toFileDataNoDocType } from './files';
import { checkUserPermission, getWorkplaceKey } from './permissions';

it('shortens accounts and offices', () => {
  // Has a `photo` but no `file`, which separates the functions that fall back to the photo from
  // those that don't.
  const user = { key: 'u', displayName: 'Sok', photo: { downloadUrl: 'https://a.b/p' } };
  expect(toUserObject(user)).toEqual({
    key: 'u',
    uid: 'u',
    displayName: 'Sok',
    full_name: 'Sok',
    email: null,
    phoneNumber: null,
    photoURL: null,
    file: { downloadUrl: null, fileName: null },
  });
  expect([toUserAccount(user), toUserAccount(null)]).toEqual([{ key: 'u', displayName: 'Sok', photoURL: 'https://a.b/p' }, null]);
  // The cast lets `other` past the type check, to show that a field outside the header's list is
  // dropped.
  expect([mapShortOfficerProfile(user), transformFormToHeader({ key: 'd', other: 1 } as object)]).toEqual([
    { key: 'u', displayName: 'Sok', photoURL: null },
    { key: 'd' },
  ]);
  expect(toDepartmentNoWorkplace({ key: 'd', ranking: { order: 3 } })).toMatchObject({ key: 'd', name: null, order: 3 });
});

it('keeps a picked picture by its address or its content', () => {
  // The size 0 is kept as null, and `mime` wins over `type`.
  const picked = { uri: 'file:///a.jpg', data: 'AAAA', mime: 'image/jpeg', type: 'photo', size: 0, name: 'a.jpg' };
  const kept = { key: 'new', fileData: null, fileSize: null, fileType: 'image/jpeg', filename: 'a.jpg', name: 'a.jpg', type: 'image' };
  const keep = (isFromData: boolean) => toFileDataNoDocType(picked, isFromData, () => 'new');
  expect([keep(false), keep(true)]).toEqual([
    { ...kept, downloadUrl: 'file:///a.jpg' },
    { ...kept, downloadUrl: 'AAAA' },
  ]);
});

it('lets accounts do what their permission lists', () => {
  // Key 2 lists the action and key 3 lists another one. Key 9 is in no list and passes through
  // `isAdmin` alone.
  const cases = [
    [{ key: 2 }, true],
    [{ key: 3 }, false],
    [{ key: 9, isAdmin: true }, true],
    [null, false],
  ] as const;
  for (const [permission, may] of cases) expect(checkUserPermission(permission, 'account')).toBe(may);
  expect([getWorkplaceKey({ account_permission: { key: 1 }, committeeKey: 'own' }, 'other'), getWorkplaceKey({ committeeKey: 'own' }, 'other')]).toEqual([
    'other',
    'own',
  ]);
});
