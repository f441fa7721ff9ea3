/*
 * Checks which single status groupState picks for groups of travellers in mixed states.
 */
import { expect, it } from 'vitest';
import { STATUS_OBJ_V2 } from '../statuses/statuses';
import { groupState } from './groupState';

const { ACTIVE, ARRIVED, IN_REVIEW, PENDING, REJECTED } = STATUS_OBJ_V2;

it('says how far a group has come, and stays open while somebody still has to pay', () => {
  expect(groupState([ARRIVED, ACTIVE, IN_REVIEW, PENDING])).toBe(IN_REVIEW);
  expect(groupState([ACTIVE, PENDING, REJECTED])).toBe(ACTIVE);
  expect(groupState([ARRIVED, REJECTED])).toBe(ARRIVED);
  expect(groupState([ARRIVED, PENDING])).toBe(PENDING);
  // PENDING isn't among the states that are searched from slowest on, so REJECTED is found
  // although it comes last there.
  expect(groupState([REJECTED, PENDING])).toBe(REJECTED);
  expect(groupState([PENDING])).toBeUndefined();
});
