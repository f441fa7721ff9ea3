import { signInWithApple, signInWithGoogle, googleSignOut } from '@/platform/signInProviders';
import { openCloud } from '@/services/cloud';
import type { AuthCredential } from '@/services/references';

/** Both functions open the provider's own page. They return null when the person cancels there. */

export async function googleLogin(): Promise<AuthCredential | null> {
  // Otherwise Google would sign in the previous account without asking.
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
