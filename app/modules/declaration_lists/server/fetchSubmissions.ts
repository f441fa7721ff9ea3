import { followServer } from '@/services/backend/askServer';
import type { ListPage } from '@/services/backend/types';
import type { TravellerCategory } from '@/shared/domain/forms/formChoices';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { DayKey } from '@/shared/domain/records/values';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { PAGE_SIZE } from '../arrivalQuery';

export interface DeclarationFilter {
  created_by: string;
  /** 1 for groups, any other key for declarations of one traveller. Without a key, both kinds. */
  type_key?: number | null;
  cardType?: TravellerCategory;
  isSubmitted?: boolean;
  isDraft?: boolean;
  /** Only arrivals before this day. */
  expiryKey?: DayKey | null;
}

/** A page of the account's declarations on the server: the first page, or the page that follows a record. */
export const fetchSubmissions = followServer({
  global: (
    { cam_arrival_movement_ref, documentId, limit, liveRows, matching, orderBy, startAfter, where },
    filter: DeclarationFilter,
    after: ArrivalMovement | null,
  ) => {
    const { created_by, type_key, cardType, isSubmitted, isDraft, expiryKey } = filter;
    const { ACTIVE, PENDING, IN_REVIEW, ARRIVED } = STATUS_OBJ_V2;
    const order = expiryKey ? 'dateArrivalKey' : 'created_at';
    const page = liveRows<ArrivalMovement>(
      cam_arrival_movement_ref(),
      ...matching({ created_by, isHeader: true, isDeleted: false }),
      ...(cardType ? matching({ isKhmerCitizen: cardType === 'CAM' }) : []),
      ...(type_key ? matching({ 'type.key': type_key === 1 ? 1 : 2 }) : []),
      ...(isSubmitted ? [where('status.key', 'in', [ACTIVE.key, IN_REVIEW.key])] : []),
      ...(isDraft ? matching({ 'status.key': PENDING.key }) : []),
      ...(expiryKey ? [where('dateArrivalKey', '<', expiryKey), where('status.key', 'in', [ACTIVE.key, ARRIVED.key])] : []),
      orderBy(order, 'desc'),
      // Many declarations have the same day of arrival, so the id decides where the next page begins.
      orderBy(documentId(), 'desc'),
      ...(after ? [startAfter(after[order] ?? null, after.key)] : []),
      limit(PAGE_SIZE),
    );
    return (listener: (rows: ListPage<ArrivalMovement>) => void, onError) =>
      page((results) => listener({ results, next: (results.length >= PAGE_SIZE && results.at(-1)) || null }), onError);
  },
});
