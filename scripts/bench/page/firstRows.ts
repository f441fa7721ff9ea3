/*
 * Times one filtered and sorted list in two ways, through the DAO and as bare SQL, and returns the
 * median of each, so that single slow rounds hardly count.
 */
import { CamArrivalMovementDAO } from '@/storage/DBLocal';
import { type Query, select } from '@/storage/query';
import { readSql } from '@/storage/store';
import { type ArrivalRow, camArrivalMovement } from '@/storage/tables/camArrivalMovement';
import { median } from './median';

const list: Query<ArrivalRow> = {
  where: [
    ['isHeader', '=', true],
    ['status_key', '!=', -1],
    ['status_key', 'in', [1, 3]],
    ['dateArrivalKey', '>', 20270115],
  ],
  orderBy: 'updated_at',
  descending: true,
  take: 20,
};

/** The milliseconds until a list has its first rows, and those for the same SQL alone. */
export async function firstRows(): Promise<[value: number, floor: number]> {
  // Built once and outside the clock, so the floor contains only the running of the SQL.
  const statement = select(camArrivalMovement, list);
  const values: number[] = [];
  const floors: number[] = [];

  async function time(times: number[], work: () => Promise<unknown>) {
    const start = performance.now();
    await work();
    times.push(performance.now() - start);
  }

  // The two ways take turns, so that a page that is slow for a while slows both.
  for (let round = 0; round < 100; round += 1) {
    await time(values, () => CamArrivalMovementDAO.get(list));
    await time(floors, () => readSql(statement));
  }
  return [median(values), median(floors)];
}
