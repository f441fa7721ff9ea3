import { isOneOf, type Status, STATUS_OBJ_V2 } from '../statuses/statuses';

const { ACTIVE, ARRIVED, IN_REVIEW, PENDING, REJECTED, SUBMITTED } = STATUS_OBJ_V2;

type States = readonly (Status | null | undefined)[];

/**
 * How far the declaration of several travellers has come: as far as the slowest of those who were handed in. Refused travellers count only where
 * nobody else was handed in. When all others have arrived, it waits for those who still have to pay. Undefined while nobody was handed in.
 */
export function groupState(travellers: States): Status | undefined {
  const has = (state: Status) => travellers.some((status) => isOneOf(status, state));
  const slowest = [IN_REVIEW, SUBMITTED, ACTIVE, ARRIVED, REJECTED].find(has);
  return isOneOf(slowest, ARRIVED) && has(PENDING) ? PENDING : slowest;
}
