import { clientStorage } from '../keyValue';
import { leaveAuth } from './bridge';
import { currentSession } from './current';
import { accountKeyOf, type AuthStoreState, SESSION_STORE, useAuthStore } from './store';

const NOWHERE = { getItem: () => null, setItem: () => {}, removeItem: () => {} };

/** When another tab signs somebody in or out, this one begins anew: nothing of the former person stays in it. */
export function followOtherTabs(): void {
  const follow = ({ key }: StorageEvent) => {
    if (!key?.endsWith(SESSION_STORE)) return;
    const stored = JSON.parse(clientStorage.getItem(SESSION_STORE) ?? 'null') as { state: AuthStoreState } | null;
    if (!stored || accountKeyOf(stored.state) === accountKeyOf(useAuthStore.getState())) return;
    // A second reload would break off the first.
    window.removeEventListener('storage', follow);
    // This page lives on until the new one is there. What it still knows of the former person must not reach the other tabs.
    leaveAuth();
    currentSession().end();
    useAuthStore.persist.setOptions({ storage: NOWHERE });
    window.location.reload();
  };
  window.addEventListener('storage', follow);
}
