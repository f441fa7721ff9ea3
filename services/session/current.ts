import { Lifetime } from '@/shared/utilities/Lifetime';
import { forgetAlerts } from '@/shared/ui/alerts';
import { accountKeyOf, useAuthStore } from './store';

/**
 * One person's time here, from signing in to signing out. Whatever somebody does is done in
 * the session that was the current one when they pressed: no later step may ask anew who is
 * signed in.
 */
export class Session extends Lifetime {
  constructor(
    /** The key under which the person's records are kept; the empty text for nobody. */
    readonly account: string,
    whole?: Session,
  ) {
    super(whole);
  }

  /** For something that may end before the person leaves. */
  part = () => new Session(this.account, this);
}

function begin(account: string): Session {
  const session = new Session(account);
  session.onEnd(forgetAlerts);
  return session;
}

let session = begin(accountKeyOf(useAuthStore.getState()));

/** The session of whoever is signed in now. */
export function currentSession(): Session {
  const account = accountKeyOf(useAuthStore.getState());
  if (account !== session.account) {
    const former = session;
    session = begin(account);
    // What somebody began before signing in, the reading of a list for instance, may go on.
    if (former.account) former.end();
  }
  return session;
}

useAuthStore.subscribe(currentSession);
