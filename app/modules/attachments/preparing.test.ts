/*
 * Checks that the shared count of whilePreparing goes up when the person has chosen, not when the
 * picker opens, and comes down again when the picker fails.
 */
import { expect, test } from 'vitest';
import { usePreparing, whilePreparing } from './preparing';

test('a form waits from the choice of a picture until it fits or can’t be read, and never for an open picker', async () => {
  let choose = () => {};
  let fail = (_reason: Error) => {};
  const broken = whilePreparing((onChosen) => {
    choose = onChosen;
    return new Promise((_, reject) => (fail = reject));
  });
  // This picker ends without calling onChosen, so it must subtract 0; subtracting 1 would leave
  // the count at -1.
  await whilePreparing(async () => []);
  expect(usePreparing.getState()).toBe(0);
  choose();
  expect(usePreparing.getState()).toBe(1);
  fail(new Error('No picture'));
  await expect(broken).rejects.toThrow('No picture');
  expect(usePreparing.getState()).toBe(0);
});
