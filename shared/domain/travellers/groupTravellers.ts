import { orderBy } from '@/shared/utilities/lists';
import type { ArrivalMovement } from '../records/arrival';
import type { Movement } from '../records/movement';
import { isOneOf, STATUS_OBJ_V2 } from '../statuses/statuses';

/** The travellers of a group in the order in which they were entered. Old records have the same time, and are sorted by name. */
export const inOrderOfEntry = <Row extends Movement>(rows: readonly Row[]): Row[] => orderBy(rows, ['created_at', 'surname', 'givenName']);

const { ACTIVE, SUBMITTED, ARRIVED } = STATUS_OBJ_V2;

/** Whether a declaration counts at the border. No other declaration may look valid. */
export const isReady = ({ status }: Pick<ArrivalMovement, 'status'>): boolean => isOneOf(status, ACTIVE, SUBMITTED, ARRIVED);
