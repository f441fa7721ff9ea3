import { orderBy } from '@/shared/utilities/lists';
import type { Edition } from '../edition';
import type { ArrivalMovement } from '../records/arrival';
import type { Movement } from '../records/movement';
import { isOneOf, STATUS_OBJ_V2 } from '../statuses/statuses';

/** The travellers of a group in the order in which they were entered. Old records have the same time, and are sorted by name. */
export const inOrderOfEntry = <Row extends Movement>(rows: readonly Row[]): Row[] => orderBy(rows, ['created_at', 'surname', 'givenName']);

const { ACTIVE, IN_REVIEW, SUBMITTED, ARRIVED } = STATUS_OBJ_V2;

/** A declaration counts at the border only with one of these states: no other declaration may look valid. */
const VALID = { global: [ACTIVE, SUBMITTED, ARRIVED], mainland: [ACTIVE, IN_REVIEW, SUBMITTED, ARRIVED] };

export const isReady = ({ status }: Pick<ArrivalMovement, 'status'>, edition: Edition): boolean => isOneOf(status, ...VALID[edition]);
