import type { TableAccess } from './DBLocal';
import type { Query } from './query';

/** So many rows make a page. */
const PAGE_SIZE = 20;

/** A page of a query as it is now, and the number of the next one. Pages are counted from 1; without a number nothing is read. */
export async function readPage<Row>(
  access: Pick<TableAccess<Row>, 'get'>,
  query: Query<Row>,
  pageNo: number | null | undefined,
): Promise<{ results: Row[]; pageNo: number | null }> {
  if (!pageNo) return { results: [], pageNo: null };
  const results = await access.get({ ...query, skip: (pageNo - 1) * PAGE_SIZE, take: PAGE_SIZE });
  return { results, pageNo: results.length === PAGE_SIZE ? pageNo + 1 : null };
}
