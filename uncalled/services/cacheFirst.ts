import type { DocumentReference, DocumentSnapshot, Query, QuerySnapshot } from '@/platform/firebase';
import { logFailure } from '@/platform/logFailure';
import { openCloud } from '@/services/cloud';

type Answer = DocumentSnapshot | QuerySnapshot;

/** Gives what this run still holds of a document or query, if anything, then the server's answer: null when there is none. */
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
