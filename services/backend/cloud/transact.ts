import type { Cloud } from '@/services/cloud';
import type { Session } from '@/services/session/current';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';

type Transaction = Parameters<Parameters<Cloud['transactions']['runTransaction']>[1]>[0];

/**
 * Carries out either all of the work or none. After the time limit, or when the person has signed
 * out, nothing more is sent. Only a request that was sent before may still reach the server.
 */
export async function transact<Outcome>(
  { auth, transactions }: Cloud,
  session: Session,
  work: (transaction: Transaction) => Promise<Outcome>,
): Promise<Outcome> {
  const attempt = session.part();
  const run = transactions.runTransaction(transactions.database, async (transaction) => {
    const outcome = await work(transaction);
    attempt.check();
    // Somebody else may just have signed in, in another tab of the browser.
    if (auth.currentUser?.uid !== session.account) throw new Error('Somebody else is signed in');
    return outcome;
  });
  return raceTimeOut(run).finally(attempt.end);
}
