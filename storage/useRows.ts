import { useEffect, useRef, useState } from 'react';
import type { TableAccess } from './DBLocal';
import type { KnownRows } from './observe';
import type { Query } from './query';

/** The rows of a query, live. Undefined until they are read; none without a query. */
export function useRows<Row>(access: TableAccess<Row>, query: Query<Row> | null): Row[] | undefined {
  // Two queries of the same content are one, whenever they were made.
  const text = JSON.stringify(query);
  const [found, setFound] = useState<{ text: string; rows: Row[] }>();
  const known = useRef<KnownRows<Row>>(new Map());

  useEffect(() => {
    const wanted = JSON.parse(text) as Query<Row> | null;
    return wanted ? access.observe(wanted, (rows) => setFound({ text, rows }), { known: known.current }) : undefined;
  }, [access, text]);

  if (!query) return [];
  return found?.text === text ? found.rows : undefined;
}

/** The first row of a query, live; null when there is none, undefined until it is known. */
export function useRow<Row>(access: TableAccess<Row>, query: Query<Row> | null): Row | null | undefined {
  const rows = useRows(access, query && { ...query, take: 1 });
  return rows && (rows[0] ?? null);
}
