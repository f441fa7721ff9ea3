import { seedAccounts } from '../seed/accounts';
import type { Account, AccountStore } from './store';

/** Police IDs sign in as mail addresses of this domain. */
const mailDomain = process.env.EXPO_PUBLIC_POLICE_MAIL_DOMAIN ?? 'police.orvanta.example';

/** An officer's account comes into being when its police ID first signs in. */
export async function enrolOfficer(accounts: AccountStore, email: string): Promise<Account | undefined> {
  const officer = seedAccounts.find(({ policeId }) => email === `${policeId}@${mailDomain}`);
  if (!officer || accounts.find(officer.key)) return undefined;
  const account = accounts.create('password', { id: officer.key, providerKey: email, email });
  await accounts.setPassword(account.id, officer.password);
  return account;
}
