/** What is read of the cloud database's answers. */
interface DocumentAnswer {
  id: string;
  data(): object | undefined;
}

interface QueryAnswer {
  docs: readonly DocumentAnswer[];
}

type Row = Record<string, unknown>;

/** The document as a record, null when it does not exist. A field named `id` wins over the document's own id. */
export function pushToObject<Data = Row>(document: DocumentAnswer | null | undefined): (Data & { id: string }) | null {
  const data = document?.data();
  return document && data ? ({ id: document.id, ...data } as Data & { id: string }) : null;
}

/** The documents of a query's answer as records, in its order. */
export const pushToArray = <Data = Row>(answer: QueryAnswer | null | undefined): (Data & { id: string })[] =>
  (answer?.docs ?? []).flatMap((document) => pushToObject<Data>(document) ?? []);
