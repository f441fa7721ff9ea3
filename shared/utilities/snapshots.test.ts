/*
 * Checks the conversion with plain objects that have only the members it needs.
 */
import { expect, it } from 'vitest';
import { pushToArray, pushToObject } from './snapshots';

it('gives documents as records with their id', () => {
  const document = (id: string, data?: object) => ({ id, data: () => data });
  // An `id` in the data wins over the document's.
  expect(pushToArray({ docs: [document('a', { name: 'x' }), document('b', { id: 'own' })] })).toEqual([{ id: 'a', name: 'x' }, { id: 'own' }]);
  expect([pushToArray(null), pushToArray({ docs: [] }), pushToObject(document('a')), pushToObject(undefined)]).toEqual([[], [], null, null]);
  // Empty data still gives a record, unlike missing data.
  expect(pushToObject(document('a', {}))).toEqual({ id: 'a' });
});
