import type { Cloud } from '@/services/cloud';
import type { Session } from '@/services/session/current';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';

type Transaction = Parameters<Parameters<Cloud['transactions']['runTransaction']>[1]>[0];

/**
 * Does all of the work or none, now or not at all: when the wait for it has ended, or the
 * person has left, nothing is written any more. Only what is on its way by then may arrive.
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
    // Another tab of the browser may just have signed somebody else in.
    if (auth.currentUser?.uid !== session.account) throw new Error('Somebody else is signed in');
    return outcome;
  });
  return raceTimeOut(run).finally(attempt.end);
}
