import { useEffect } from 'react';
import { subscribeAccount } from '@/services/session/account';
import { subscribeConfig } from '@/services/session/configuration';
import { isCounterDevice } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import type { Edition } from '@/shared/domain/edition';

/** Keeps the account and the remote configuration up to date while the tabs are open. */
export function useLiveSession(edition: Edition) {
  const uid = useAuthStore(({ userCredential }) => userCredential?.uid);
  const account = useAuthStore(({ user }) => user?.key);
  const setting = useAuthStore(({ user }) => user?.setting);
  const isCounter = useAuthStore(isCounterDevice);

  // When `isCounter` changes, the account is followed anew, since an officer's account is another record.
  useEffect(() => (edition === 'global' ? subscribeAccount(uid) : undefined), [edition, uid, isCounter]);
  useEffect(() => subscribeConfig(setting), [setting, account]);
}
