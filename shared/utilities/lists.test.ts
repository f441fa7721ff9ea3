/*
 * Checks merging, sorting and parting with small lists whose expected order can be followed by
 * hand.
 */
import { expect, it } from 'vitest';
import { arrayChunks, mergeArrays, orderBy, orderByAsc, orderByDesc } from './lists';

it('keeps the first entry of each key, at its place', () => {
  const live = [
    { key: 'b', from: 'live' },
    { key: 'a', from: 'live' },
  ];
  const paged = [
    { key: 'c', from: 'page' },
    { key: 'b', from: 'page' },
  ];
  // The paged "b" is dropped because the live list comes first, so only "c" is added.
  expect(mergeArrays([live, paged])).toEqual([...live, paged[0]]);
  expect(mergeArrays([[{ post: { id: 1 } }], [{ post: { id: 1 } }, { post: { id: 2 } }]], 'post.id')).toHaveLength(2);
});

it('sorts by fields and paths, stably, missing values as the greatest', () => {
  const rows = [{ id: 1, order: 2 }, { id: 2 }, { id: 3, order: 1 }, { id: 4, order: 2 }, { id: 5, order: null }];
  const ids = (list: { id: number }[]) => list.map(({ id }) => id);
  expect(ids(orderByAsc(rows, 'order'))).toEqual([3, 1, 4, 2, 5]);
  // Descending order reverses the comparison of missing values too, so 2 and 5 come first. Equal
  // entries still keep their order: 2 before 5, and 1 before 4.
  expect(ids(orderByDesc(rows, 'order'))).toEqual([2, 5, 1, 4, 3]);
  expect(ids(orderBy(rows, ['order', 'id'], ['asc', 'desc']))).toEqual([3, 4, 1, 5, 2]);
  expect(ids(rows)).toEqual([1, 2, 3, 4, 5]);

  const officers = [
    { id: 1, position: { id: 'b' } },
    { id: 2, position: { id: 'B' } },
    { id: 3, position: null },
  ];
  // Capitals sort before small letters, because texts are compared by their character codes. The
  // path through `null` gives a missing value, so 3 comes last.
  expect(ids(orderBy(officers, 'position.id'))).toEqual([2, 1, 3]);
});

it('sorts times by their moment, whatever their shape', () => {
  // This object has no moment that could be read, so it must sort last, like a missing value.
  const pending = { isEqual: () => false };
  const times = [pending, new Date(3000), { seconds: 1 }, { toDate: () => new Date(2000) }, new Date(2500).toISOString(), new Date(500).toISOString()];
  expect(
    orderByAsc(
      times.map((created_at) => ({ created_at })),
      'created_at',
    ).map(({ created_at }) => times.indexOf(created_at)),
  ).toEqual([5, 2, 3, 4, 1, 0]);
});

it('parts a list', () => {
  expect([arrayChunks([1, 2, 3], 2), arrayChunks([1], 0)]).toEqual([[[1, 2], [3]], []]);
});
