import { useEffect, useRef, useState } from 'react';
import type { TableAccess } from './DBLocal';
import type { KnownRows } from './observe';
import type { Query } from './query';

/** Reads the rows of a query and keeps them up to date. Undefined until they are read; empty without a query. */
export function useRows<Row>(access: TableAccess<Row>, query: Query<Row> | null): Row[] | undefined {
  // Compare queries by their content, because a component makes a new object each time that it is drawn.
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

/** Reads the first row of a query and keeps it up to date. Undefined until it is read; null when there is none. */
export function useRow<Row>(access: TableAccess<Row>, query: Query<Row> | null): Row | null | undefined {
  const rows = useRows(access, query && { ...query, take: 1 });
  return rows && (rows[0] ?? null);
}
