/*
 * Checks that the notices are written to the device's storage and that a session reset empties
 * both the store and the stored copy.
 */
import { expect, it } from 'vitest';
import { clientStorage } from '@/services/keyValue';
import { resetAuthStore } from '@/services/session/reset';
import { useNoticeStore } from './noticeStore';

it('keeps notices on the device until the sign-out', () => {
  const stored = () => clientStorage.getItem('zustand-notice-storage') ?? '';
  useNoticeStore.setState({ account: 'ada', notices: [{ id: 'page', title: 'Missing page' }] });
  expect(stored()).toContain('Missing page');
  resetAuthStore();
  expect(useNoticeStore.getState().notices).toEqual([]);
  // Looks for the account's key as well, since that must not outlive the session either.
  expect(stored()).not.toMatch(/Missing page|ada/);
});
