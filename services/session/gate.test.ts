/*
 * Checks which signed-in state lets `checkValidAuth` pass in each edition, and which sign-in it
 * opens otherwise.
 */
import { expect, it } from 'vitest';
import type { Edition } from '@/shared/domain/edition';
import { setEdition } from '@/shared/edition';
import { checkValidAuth } from './gate';
import { useAuthStore } from './store';

const user = { key: 'me' };
const userCredential = { uid: 'me', email: null, displayName: null, photoURL: null, isAnonymous: true };

it.each<[Edition, object, boolean, string?]>([
  ['global', { user }, true],
  ['global', { userCredential }, true],
  ['global', { user, config: null }, true],
  ['global', { user, config: { disableSubmit: true } }, false],
  ['global', {}, false, 'NO_ACCOUNT'],
  ['global', { config: { is_counter: true } }, false, 'SIGN_IN'],
  ['mainland', { user }, true],
  ['mainland', { userCredential }, false, 'NO_ACCOUNT'],
  ['mainland', { config: { is_counter: true } }, false, 'NO_ACCOUNT'],
])('lets somebody of the %s edition with %j act: %s', (edition, state, isAllowed, signIn) => {
  setEdition(edition);
  // `setState` merges, so the three fields are set back before the row's own state is laid over
  // them. Otherwise a user from an earlier row would let later rows pass.
  useAuthStore.setState({ user: null, userCredential: null, config: {}, ...state });
  const opened: unknown[] = [];
  expect(checkValidAuth({ dispatch: (action) => void opened.push(action) })).toBe(isAllowed);
  // The row with `disableSubmit` has no fourth value: the result is false, yet no route may be
  // opened.
  expect(opened).toEqual(signIn ? [expect.objectContaining({ payload: { name: signIn, params: { nextScreenName: 'APP_TAB' }, pop: true } })] : []);
});
