import { forgetPages } from '@/platform/historySteps';
import { forgetAlerts } from '@/shared/ui/popups/alerts';
import { Lifetime } from '@/shared/utilities/Lifetime';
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

  /** A session within this one, for something that can end before the person signs out. */
  part = () => new Session(this.account, this);
}

function begin(account: string): Session {
  const session = new Session(account);
  session.onEnd(forgetAlerts);
  session.onEnd(forgetPages);
  return session;
}

let session = begin(accountKeyOf(useAuthStore.getState()));

/** The session of whoever is signed in now. */
export function currentSession(): Session {
  const account = accountKeyOf(useAuthStore.getState());
  if (account !== session.account) {
    const former = session;
    session = begin(account);
    // Before the sign-in there was nobody to protect: what was begun then, such as reading a list, may go on.
    if (former.account) former.end();
  }
  return session;
}

/** Ends it although the same account stays signed in: at a counter the next traveller is another person. */
export function renewSession(): void {
  const former = session;
  session = begin(former.account);
  former.end();
}

useAuthStore.subscribe(currentSession);
