import { useAuthStore } from '../session/store';

/** The key under which the signed-in person's records are kept; the empty text for nobody. */
export function accountKey(): string {
  const { user, userCredential } = useAuthStore.getState();
  return user?.key ?? userCredential?.uid ?? '';
}
