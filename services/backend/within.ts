import type { Session } from '../session/current';

const isPromise = (answer: unknown): answer is Promise<unknown> => typeof (answer as Promise<unknown> | null)?.then === 'function';

/**
 * What a server offers, for one session. When the person leaves, every call that is still on
 * its way fails at once, listeners stop, and nothing can be asked any more: so no later step
 * of theirs reaches whoever comes next, and none has to think of that.
 */
export function within<Services extends object>(session: Session, services: Services): Services {
  const bind = (service: (...given: unknown[]) => unknown) => (...given: unknown[]) => {
    session.check();
    const answer = service(...given);
    if (isPromise(answer)) return session.during(answer);
    if (typeof answer !== 'function') return answer;
    const forget = session.onEnd(answer as () => void);
    return () => {
      forget();
      (answer as () => void)();
    };
  };
  const entries = Object.entries(services).map(([name, service]) => [name, typeof service === 'function' ? bind(service as () => unknown) : service]);
  return Object.fromEntries(entries) as Services;
}
