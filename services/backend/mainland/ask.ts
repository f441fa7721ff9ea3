import { arrivalApiService } from '@/services/rest/clients';

/** An answer that can't be read would otherwise pass for an empty one. */
function dataOf<Data>(reply: { data?: Data | null } | null): Data | null {
  if (!reply) throw new Error('The answer of the service could not be read');
  return reply.data ?? null;
}

type Query = Parameters<typeof arrivalApiService.getData>[1];

export const readOne = async <Row>(path: string, query?: Query): Promise<Row | null> => dataOf(await arrivalApiService.getData<Row>(path, query));

export const readList = async <Row>(path: string, query?: Query): Promise<Row[]> => (await readOne<Row[]>(path, query)) ?? [];

/** What the service has under the key; the path says what kind of record that is. */
export const readByKey = async <Data>(path: string, key: string): Promise<Data | null> => dataOf(await arrivalApiService.selectData<Data>(path, key));
