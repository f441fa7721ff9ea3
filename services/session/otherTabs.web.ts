import { clientStorage } from '../keyValue';
import { arrivalApiService } from '../rest/clients';
import { leaveAuth } from './bridge';
import { currentSession } from './current';
import { hasLeft } from './left';
import { resetAuthStore } from './reset';
import { accountKeyOf, type AuthStoreState, SESSION_STORE, useAuthStore } from './store';

const NOWHERE = { getItem: () => null, setItem: () => {}, removeItem: () => {} };

/** Loads the page anew when somebody signs in or out in another tab, so that nothing of the former person stays here. */
export function followOtherTabs(): void {
  // Before it noticed that this person had left, another tab may have stored their session once more.
  if (hasLeft(accountKeyOf(useAuthStore.getState()))) {
    if (hasLeft(arrivalApiService.holder ?? '')) arrivalApiService.clear();
    resetAuthStore();
  }
  const follow = ({ key }: StorageEvent) => {
    if (!key?.endsWith(SESSION_STORE)) return;
    const stored = JSON.parse(clientStorage.getItem(SESSION_STORE) ?? 'null') as { state: AuthStoreState } | null;
    const account = accountKeyOf(useAuthStore.getState());
    const next = stored && accountKeyOf(stored.state);
    if (next === null || next === account) return;
    // The other tab hasn't noticed yet who is signed in, and has stored its former session once more. This stores the present session again.
    if (next ? hasLeft(next) : !hasLeft(account)) {
      useAuthStore.setState({});
      return;
    }
    // A second reload would interrupt the first.
    window.removeEventListener('storage', follow);
    // This page still runs until the new one has loaded. It must no longer store anything of the former person, because other tabs would read it.
    leaveAuth();
    currentSession().end();
    useAuthStore.persist.setOptions({ storage: NOWHERE });
    window.location.reload();
  };
  window.addEventListener('storage', follow);
}
