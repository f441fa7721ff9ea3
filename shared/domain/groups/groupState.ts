import { isOneOf, type Status, STATUS_OBJ_V2 } from '../statuses/statuses';

const { ACTIVE, ARRIVED, IN_REVIEW, REJECTED, SUBMITTED } = STATUS_OBJ_V2;

type States = readonly (Status | null | undefined)[];

/**
 * How far the declaration of several travellers has come: as far as the slowest of those who were handed in. Refused travellers count only where
 * nobody else was handed in. Undefined while nobody was handed in.
 */
export const groupState = (travellers: States): Status | undefined =>
  [IN_REVIEW, SUBMITTED, ACTIVE, ARRIVED, REJECTED].find((state) => travellers.some((status) => isOneOf(status, state)));
