/** The part of the document database's answers that is used here. */
interface DocumentAnswer {
  id: string;
  data(): object | undefined;
}

interface QueryAnswer {
  docs: readonly DocumentAnswer[];
}

type Row = Record<string, unknown>;

/** Converts a document to a record; null when the document doesn't exist. A field named `id` replaces the document's own id. */
export function pushToObject<Data = Row>(document: DocumentAnswer | null | undefined): (Data & { id: string }) | null {
  const data = document?.data();
  return document && data ? ({ id: document.id, ...data } as Data & { id: string }) : null;
}

/** Converts the documents in the answer to a query to records, in the same order. */
export const pushToArray = <Data = Row>(answer: QueryAnswer | null | undefined): (Data & { id: string })[] =>
  (answer?.docs ?? []).flatMap((document) => pushToObject<Data>(document) ?? []);
