import type { Query } from '@/storage/query';

/**
 * The query of the first row with this value, for `useRow` and `observe`:
 * `useRow(ProfileDAO, findKeyAndObserve(profileKey))`.
 */
export const findKeyAndObserve = <Row extends { key: string }>(value: string | boolean | null | undefined, field: keyof Row & string = 'key'): Query<Row> => ({
  where: [[field, '=', value || '']],
  take: 1,
});
