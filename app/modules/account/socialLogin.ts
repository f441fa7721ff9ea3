import { signInWithApple, signInWithGoogle, googleSignOut } from '@/platform/signInProviders';
import { openCloud } from '@/services/cloud';
import type { AuthCredential } from '@/services/references';

/** Both ask the person at the provider's own page, and give null when they change their mind. */

export async function googleLogin(): Promise<AuthCredential | null> {
  // Otherwise the account of the last time would be taken without a question.
  await googleSignOut();
  const tokens = await signInWithGoogle();
  if (!tokens) return null;
  const { GoogleAuthProvider } = await openCloud();
  return GoogleAuthProvider.credential(tokens.idToken, tokens.accessToken);
}

export async function appleLogin(): Promise<AuthCredential | null> {
  const tokens = await signInWithApple();
  if (!tokens) return null;
  const { OAuthProvider } = await openCloud();
  return new OAuthProvider('apple.com').credential({ idToken: tokens.idToken, rawNonce: tokens.nonce });
}
