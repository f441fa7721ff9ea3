import type { RequestOptions, RestQuery } from '@/services/rest/ArrivalApi';
import { arrivalApiService } from '@/services/rest/clients';
import { RestError } from '@/services/rest/request';
import type { Session } from '@/services/session/current';

/** Fails for an answer that can't be read, which would otherwise look like an empty one. */
function dataOf<Data>(reply: { data?: Data | null } | null): Data | null {
  if (!reply) throw new Error('The answer of the service could not be read');
  return reply.data ?? null;
}

/** The mainland's service. Its functions ask only in the name of this session. */
export function serviceOf(session: Session) {
  const readOne = async <Row>(path: string, query?: RestQuery): Promise<Row | null> => dataOf(await arrivalApiService.getData<Row>(path, query, { session }));
  return {
    readOne,
    readList: async <Row>(path: string, query?: RestQuery): Promise<Row[]> => (await readOne<Row[]>(path, query)) ?? [],

    /** The record with this key, or null when the service has none. The path decides the kind of record. */
    readByKey: async <Data>(path: string, key: string): Promise<Data | null> => {
      try {
        return dataOf(await arrivalApiService.selectData<Data>(path, key, { session }));
      } catch (error) {
        if (error instanceof RestError && error.status === 404) return null;
        throw error;
      }
    },

    post: async <Data>(path: string, body: unknown, options?: Pick<RequestOptions, 'limit'>): Promise<Data | null> =>
      dataOf(await arrivalApiService.postData<Data>(path, body, { ...options, session })),
    /** A token that is valid for at least some minutes; the empty text when there is none. */
    getToken: async () => (await arrivalApiService.validateAndGetToken()) || '',
    put: async <Data>(path: string, body: unknown): Promise<Data | null> => dataOf(await arrivalApiService.putData<Data>(path, body, { session })),
  };
}

export type Service = ReturnType<typeof serviceOf>;
