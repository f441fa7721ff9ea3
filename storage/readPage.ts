import type { TableAccess } from './DBLocal';
import type { Query } from './query';

/** The number of rows on a page. */
const PAGE_SIZE = 20;

/** Reads a page of a query, and gives the number of the next page. The first page is 1; without a number nothing is read. */
export async function readPage<Row>(
  access: Pick<TableAccess<Row>, 'get'>,
  query: Query<Row>,
  pageNo: number | null | undefined,
): Promise<{ results: Row[]; pageNo: number | null }> {
  if (!pageNo) return { results: [], pageNo: null };
  const results = await access.get({ ...query, skip: (pageNo - 1) * PAGE_SIZE, take: PAGE_SIZE });
  return { results, pageNo: results.length === PAGE_SIZE ? pageNo + 1 : null };
}
