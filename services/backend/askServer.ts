import { logFailure } from '@/platform/logFailure';
import type { Edition } from '@/shared/domain/edition';
import { getEdition } from '@/shared/edition';
import { type Cloud, openCloud } from '../cloud';
import { currentSession, type Session } from '../session/current';
import { readerOf } from './cloud/readerOf';
import { type Service, serviceOf } from './mainland/serviceOf';
import type { Live } from './types';
import { within } from './within';

/** The cloud's collections and operations, and short functions that read its documents. */
export type CloudReach = Cloud & ReturnType<typeof readerOf> & { edition: Edition; account: string };

/** How each edition asks the server the same question. */
interface Question<Given extends unknown[], FromCloud, FromService> {
  global: (cloud: CloudReach, ...given: Given) => FromCloud;
  /** Without this function the mainland edition asks the cloud too, because its own service doesn't offer everything. */
  mainland?: (service: Service, ...given: Given) => FromService;
}

async function reachCloud(session: Session, edition: Edition): Promise<CloudReach> {
  const cloud = await session.during(openCloud());
  return { ...cloud, ...within(session, readerOf(cloud)), edition, account: session.account };
}

/**
 * Makes a function with which one feature alone asks the server for something. Like `getBackend`,
 * the function asks in the name of whoever is signed in when it is called.
 */
export const askServer =
  <Given extends unknown[], Answer>({ global, mainland }: Question<Given, Promise<Answer>, Promise<Answer>>) =>
  async (...given: Given): Promise<Answer> => {
    const [edition, session] = [getEdition(), currentSession()];
    if (edition === 'mainland' && mainland) return session.during(mainland(serviceOf(session), ...given));
    const cloud = await reachCloud(session, edition);
    return session.during(global(cloud, ...given));
  };

/** In milliseconds. The mainland's service doesn't report changes, so it is asked again after this time. */
const PERIOD = 10_000;

function askAgain<Answer>(session: Session, ask: () => Promise<Answer>, listener: (answer: Answer) => void): void {
  let timer: ReturnType<typeof setTimeout>;
  session.onEnd(() => clearTimeout(timer));
  const next = async () => {
    try {
      listener(await session.during(ask()));
    } catch (error) {
      if (session.isOver) return;
      logFailure('The service could not be asked again', error);
    }
    timer = setTimeout(() => void next(), PERIOD);
  };
  void next();
}

/** Like `askServer`, for answers that change: `global` listens to the cloud, `mainland` is asked again and again. */
export const followServer =
  <Given extends unknown[], Answer>({ global, mainland }: Question<Given, Live<Answer>, Promise<Answer>>) =>
  (...given: Given): Live<Answer> =>
  (listener, onError) => {
    const edition = getEdition();
    const session = currentSession().part();
    if (edition === 'mainland' && mainland) {
      const service = serviceOf(session);
      askAgain(session, () => mainland(service, ...given), listener);
    } else {
      reachCloud(session, edition)
        .then((cloud) => session.onEnd(global(cloud, ...given)(listener, onError)))
        .catch((error: unknown) => {
          if (!session.isOver) onError(error);
        });
    }
    return session.end;
  };
