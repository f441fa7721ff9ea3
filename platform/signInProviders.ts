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

/** Fails when the person cancels. */
export async function signInWithGoogle(): Promise<ProviderTokens> {
  await GoogleSignin.hasPlayServices();
  const { type } = await GoogleSignin.signIn();
  if (type !== 'success') throw new Error('User cancelled the login process');
  return GoogleSignin.getTokens();
}

/** Takes the application's access back, so that the next sign-in asks for the account again. */
export async function signOutOfGoogle(): Promise<void> {
  await Promise.allSettled([GoogleSignin.revokeAccess(), GoogleSignin.signOut()]);
}

/** Fails when the person cancels. */
export async function signInWithApple(): Promise<ProviderTokens> {
  if (isAndroid) return openAppleSignIn();
  const nonce = newNonce();
  const { identityToken } = await signInAsync({
    requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
    nonce: hashNonce(nonce),
  });
  if (!identityToken) throw new Error('Apple Sign-In failed - no identify token returned');
  return { idToken: identityToken, nonce };
}
