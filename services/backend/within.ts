import type { Session } from '../session/current';

/**
 * What a server offers, for one session. When the person leaves, every call that is still on
 * its way fails at once, and nothing can be asked any more: so no later step of theirs reaches
 * whoever comes next, and none has to think of that.
 */
export function within<Services extends object>(session: Session, services: Services): Services {
  const bind =
    (service: (...given: unknown[]) => unknown) =>
    (...given: unknown[]) => {
      session.check();
      const answer = service(...given);
      const isPromise = typeof (answer as Promise<unknown> | null)?.then === 'function';
      return isPromise ? session.during(answer as Promise<unknown>) : answer;
    };
  const entries = Object.entries(services).map(([name, service]) => [name, typeof service === 'function' ? bind(service as () => unknown) : service]);
  return Object.fromEntries(entries) as Services;
}
