/*
 * Signs a person in with Google or Apple and returns the provider's tokens, or null when the
 * person gives up. Google is configured once, as the module loads, before any sign-in can start.
 * Apple's own dialog is used except on Android, which goes through a web page.
 */
import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { AppleAuthenticationScope, signInAsync } from 'expo-apple-authentication';
import { hashNonce, newNonce, openAppleSignIn } from './appleSignInPage';
import { isAndroid } from './device';
import { settings } from './settings';
import type { ProviderTokens } from './signInProviders.types';

export type { ProviderTokens } from './signInProviders.types';
export { AppleSignInPage } from './appleSignInPage';

GoogleSignin.configure({
  webClientId: settings.signIn.googleClientId,
  scopes: ['profile', 'email'],
  offlineAccess: settings.signIn.googleClientId !== undefined,
  forceCodeForRefreshToken: true,
});

export async function signInWithGoogle(): Promise<ProviderTokens | null> {
  await GoogleSignin.hasPlayServices();
  const { type } = await GoogleSignin.signIn();
  // Tokens can be read only after a successful sign-in.
  return type === 'success' ? GoogleSignin.getTokens() : null;
}

/** Ends the app's access to the Google account, so that the next sign-in asks again which account to use. */
export async function googleSignOut(): Promise<void> {
  // Signing out goes ahead even if revoking fails, and neither failure reaches the caller.
  await Promise.allSettled([GoogleSignin.revokeAccess(), GoogleSignin.signOut()]);
}

export async function signInWithApple(): Promise<ProviderTokens | null> {
  if (isAndroid) return openAppleSignIn();
  // Apple receives only the hash and puts it in the token. The plain nonce is returned beside the
  // token, so that whoever checks the token can hash it and compare.
  const nonce = newNonce();
  try {
    const { identityToken } = await signInAsync({
      requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
      nonce: hashNonce(nonce),
    });
    if (!identityToken) throw new Error('Apple Sign-In failed - no identify token returned');
    return { idToken: identityToken, nonce };
  } catch (error) {
    // Closing the dialog counts as a choice, not a failure; other errors go on to the caller.
    if ((error as { code?: string }).code === 'ERR_REQUEST_CANCELED') return null;
    throw error;
  }
}
