import { forgetPages } from '@/platform/historySteps';
import { forgetAlerts } from '@/shared/ui/popups/alerts';
import { Lifetime } from '@/shared/utilities/Lifetime';
import { accountKeyOf, useAuthStore } from './store';

/**
 * The time from a person's sign-in to their sign-out. Whatever the person starts belongs to the session
 * that was current when they pressed the button. Later steps must use that session, and never ask again
 * who is signed in.
 */
export class Session extends Lifetime {
  constructor(
    /** The key of the person's account; the empty text when nobody is signed in. */
    readonly account: string,
    whole?: Session,
  ) {
    super(whole);
  }

  /** A session inside this one, for work that can end before the person signs out. */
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
    // Work that began while nobody was signed in, such as reading a list, belongs to no person and may go on.
    if (former.account) former.end();
  }
  return session;
}

/** Begins a new session although the same account stays signed in: at a counter the next traveller is another person. */
export function renewSession(): void {
  const former = session;
  session = begin(former.account);
  former.end();
}

useAuthStore.subscribe(currentSession);
