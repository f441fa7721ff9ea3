import type { Edition } from '@/shared/domain/edition';

/**
 * Signs in as a new guest of an edition, in place of the person who was signed in, and gives the
 * account's key. Set the server's address before, because the app reads it only once.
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
