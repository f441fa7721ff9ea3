import type { Edition } from '@/shared/domain/edition';

/**
 * Signs in as a new guest of an edition, in place of whoever was there, and gives the account's
 * key. The app reads once where its server is: that must be set by then.
 */
export async function signInAsGuest(edition: Edition): Promise<string> {
  const { onSignInWithAnonymously } = await import('../session/signIn');
  const { onSignOutAll } = await import('../session/signOut');
  const { useAuthStore } = await import('../session/store');
  const { setEdition } = await import('@/shared/edition');
  await onSignOutAll();
  setEdition(edition);
  const guest = await onSignInWithAnonymously();
  useAuthStore.getState().action.setConfig({});
  return guest!.key;
}
