/** What a provider gives for a person; the cloud makes a session of it. Null stands for a person who changed their mind. */
export interface ProviderTokens {
  idToken: string;
  accessToken?: string;
  /** Belongs to the token: the cloud asks for both. */
  nonce?: string;
}
