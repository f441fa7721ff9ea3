/** What Google or Apple gives after a sign-in; the cloud opens a session with these tokens. Functions give null instead when the person has cancelled. */
export interface ProviderTokens {
  idToken: string;
  accessToken?: string;
  /** The cloud checks this together with `idToken`. */
  nonce?: string;
}
