import { expect, it } from 'vitest';
import { mergeArrays, orderBy, orderByAsc, orderByDesc, updateObjArray } from './lists';

it('keeps the first entry of each key, at its place', () => {
  const live = [
    { key: 'b', from: 'live' },
    { key: 'a', from: 'live' },
  ];
  const paged = [
    { key: 'c', from: 'page' },
    { key: 'b', from: 'page' },
  ];
  expect(mergeArrays([live, paged])).toEqual([...live, paged[0]]);
  expect(mergeArrays([[{ post: { id: 1 } }], [{ post: { id: 1 } }, { post: { id: 2 } }]], 'post.id')).toHaveLength(2);
});

it('sorts by fields and paths, stably, missing values as the greatest', () => {
  const rows = [{ id: 1, order: 2 }, { id: 2 }, { id: 3, order: 1 }, { id: 4, order: 2 }, { id: 5, order: null }];
  const ids = (list: { id: number }[]) => list.map(({ id }) => id);
  expect(ids(orderByAsc(rows, 'order'))).toEqual([3, 1, 4, 2, 5]);
  expect(ids(orderByDesc(rows, 'order'))).toEqual([2, 5, 1, 4, 3]);
  expect(ids(orderBy(rows, ['order', 'id'], ['asc', 'desc']))).toEqual([3, 4, 1, 5, 2]);
  expect(ids(rows)).toEqual([1, 2, 3, 4, 5]);

  const officers = [
    { id: 1, position: { id: 'b' } },
    { id: 2, position: { id: 'B' } },
    { id: 3, position: null },
  ];
  expect(ids(orderBy(officers, 'position.id'))).toEqual([2, 1, 3]);
});

it('sorts times by their moment, whatever their shape', () => {
  const pending = { isEqual: () => false };
  const times = [pending, new Date(3000), { seconds: 1 }, { toDate: () => new Date(2000) }];
  expect(
    orderByAsc(
      times.map((created_at) => ({ created_at })),
      'created_at',
    ).map(({ created_at }) => times.indexOf(created_at)),
  ).toEqual([2, 3, 1, 0]);
});

it('replaces the first entry of the same key or adds the record', () => {
  const list = [
    { key: 'a', n: 1 },
    { key: 'a', n: 2 },
  ];
  const cases = [
    [updateObjArray(list, { key: 'a', n: 3 }), [3, 2]],
    [updateObjArray(list, { key: 'a', n: 3 }, 'key', 'desc'), [3, 2]],
    [updateObjArray(list, { key: 'b', n: 3 }), [1, 2, 3]],
    [updateObjArray(list, { key: 'b', n: 3 }, 'key', 'desc'), [3, 1, 2]],
    [updateObjArray(null, { key: 'b', n: 3 }), [3]],
  ] as const;
  for (const [result, numbers] of cases) expect(result.map(({ n }) => n)).toEqual(numbers);
  expect(updateObjArray([{ n: 1 }], { n: 2 }, 'profile_key')).toEqual([{ n: 1 }, { n: 2 }]);
});
