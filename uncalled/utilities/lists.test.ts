/*
 * Checks the list helpers: replacing or adding a record, removing, grouping and matching entries,
 * and comparing values in depth. Several cases share one list, which works because the helpers
 * return new arrays and leave the given one as it is.
 */
import { expect, it } from 'vitest';
import { compareData, getModifyFormPrevAndNew, groupBy, groupByData, matchItemBetweenArray, orgArrToObj, removeObjArray, updateObjArray } from './lists';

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
  // Neither record has this field. Two missing values would count as equal and overwrite the first
  // entry, so a missing value must lead to adding.
  expect(updateObjArray([{ n: 1 }], { n: 2 }, 'profile_key')).toEqual([{ n: 1 }, { n: 2 }]);
});

it('takes lists apart', () => {
  const list = [
    { key: 'a', n: 2 },
    { key: 'b', n: 1 },
    { key: 'a', n: 0 },
  ];
  expect(removeObjArray(list, 'a')).toEqual([list[1]]);
  // Duplicates go before sorting: the entry with `n` 0 is dropped as the second "a", or it would
  // come first.
  expect(groupBy(list, 'key', 'n')).toEqual([list[1], list[0]]);
  expect(groupByData(list, 'key')).toEqual([
    { key: 'a', data: [list[0], list[2]] },
    { key: 'b', data: [list[1]] },
  ]);
  expect(groupByData([{ n: 'x' }, { n: 2 }, { n: 1 }], 'n').map(({ n }) => n)).toEqual([1, 2, 'x']);
  expect(matchItemBetweenArray(list, [{ id: 'a' }], 'key', 'id')).toEqual([list[0]]);
  expect(
    getModifyFormPrevAndNew(
      [
        { key: 1, role: { key: 1 } },
        { key: 2, role: { key: 1 } },
      ],
      [
        { key: 1, role: { key: 2 } },
        { key: 2, role: { key: 1 } },
      ],
    ),
  ).toHaveLength(1);
  expect(orgArrToObj(['x'])).toEqual({ x: true });
});

it('compares in depth', () => {
  // Some pairs differ only in one respect: `b` and `c` are both undefined, so the names decide; an
  // empty list and an empty object have no entries, so the kind decides. Dates have no entries
  // either and are compared by their time.
  const cases: [unknown, unknown, boolean][] = [
    [{ a: [1, { b: null }] }, { a: [1, { b: null }] }, true],
    [{ a: 1, b: undefined }, { a: 1, c: undefined }, false],
    [[1, 2], [1], false],
    [[], {}, false],
    [new Date(5), new Date(5), true],
    [new Date(5), new Date(6), false],
    [null, {}, false],
  ];
  for (const [first, second, isSame] of cases) expect([first, second, compareData(first, second)]).toEqual([first, second, isSame]);
});
