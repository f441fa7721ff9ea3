import { seedAccounts } from '../seed/accounts';
import type { Account, AccountStore } from './store';

/** Officers sign in with a mail address that consists of their police ID and this domain. */
const mailDomain = process.env.EXPO_PUBLIC_POLICE_MAIL_DOMAIN ?? 'police.orvanta.example';

/** Creates an officer's account when the police ID is first used. */
export async function enrolOfficer(accounts: AccountStore, email: string): Promise<Account | undefined> {
  const officer = seedAccounts.find(({ policeId }) => email === `${policeId}@${mailDomain}`);
  if (!officer || accounts.find(officer.key)) return undefined;
  const account = accounts.create('password', { id: officer.key, providerKey: email, email });
  await accounts.setPassword(account.id, officer.password);
  return account;
}
