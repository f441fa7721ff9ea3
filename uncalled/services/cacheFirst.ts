import type { DocumentReference, DocumentSnapshot, Query, QuerySnapshot } from '@/platform/firebase';
import { logFailure } from '@/platform/logFailure';
import { openCloud } from '@/services/cloud';

type Answer = DocumentSnapshot | QuerySnapshot;

/** Calls `onCache` with the answer in the cloud's cache, if there is one. Then calls `onServer` with the server's answer, or null when it fails. */
export async function getCacheFirstRef(
  source: DocumentReference | Query,
  onCache: (answer: Answer) => void,
  onServer: (answer: Answer | null) => void,
): Promise<void> {
  const { getDocFromCache, getDocFromServer, getDocsFromCache, getDocsFromServer } = await openCloud();
  const [fromCache, fromServer] =
    source.type === 'document'
      ? [() => getDocFromCache(source), () => getDocFromServer(source)]
      : [() => getDocsFromCache(source), () => getDocsFromServer(source)];

  const cached = await fromCache().catch(() => null);
  if (cached) onCache(cached);
  const answer = await fromServer().catch((error: unknown) => {
    logFailure('The server could not be read', error);
    return null;
  });
  onServer(answer);
}
