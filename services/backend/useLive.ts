import { useEffect, useState } from 'react';
import { logFailure } from '@/platform/logFailure';
import { accountKeyOf, useAuthStore } from '../session/store';
import type { Live } from './types';

/**
 * Uses a function of `followServer` in a component, and gives the latest answer, undefined until the
 * first one. `given` is null while there is nothing to ask. The mainland's service is asked at regular
 * intervals; a new value of `round` asks at once.
 */
export function useLive<Given extends (string | null | undefined)[], Answer>(
  follow: (...given: Given) => Live<Answer>,
  given: Given | null,
  round = 0,
): Answer | undefined {
  const account = useAuthStore(accountKeyOf);
  const question = given && JSON.stringify([account, ...given]);
  const [latest, setLatest] = useState<{ question: string; answer: Answer }>();
  useEffect(() => {
    if (!question) return undefined;
    const [, ...asked] = JSON.parse(question) as [string, ...Given];
    return follow(...(asked as unknown as Given))(
      (answer) => setLatest({ question, answer }),
      (error) => logFailure('The server could not be followed', error),
    );
  }, [follow, question, round]);
  return latest?.question === question ? latest?.answer : undefined;
}
