import type { Session } from '../session/current';

/**
 * Ties a server's functions to one session. When the person signs out, all running calls fail at
 * once, and so does every new call. So nothing that they began can affect the next person, and the
 * callers needn't check who is signed in.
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
