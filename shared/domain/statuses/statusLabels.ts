/*
 * Turns the key of a stored status into a catalogue key, and that into a word. Declarations and
 * visas have separate tables because the same number can need another word, and both go through
 * one lookup.
 */
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { type EachVisaStatus, STATUS_OBJ_V2, VISA_STATUS_OBJ } from './statuses';

/** The word for a stored status, in the language in force. Empty for a status without a word. */

type StoredStatus = { key?: number | null } | null | undefined;
type Labels = Partial<Record<number, TextKey>>;

/**
 * ACTIVE shares its word with SUBMITTED, since an active declaration is one that was handed in.
 */
const ARRIVAL_LABELS: Labels = {
  [STATUS_OBJ_V2.DISABLED.key]: 'disabled',
  [STATUS_OBJ_V2.DELETED.key]: 'deleted',
  [STATUS_OBJ_V2.ACTIVE.key]: 'Submitted',
  [STATUS_OBJ_V2.PENDING.key]: 'Drafted',
  [STATUS_OBJ_V2.IN_REVIEW.key]: 'inReview',
  [STATUS_OBJ_V2.SUBMITTED.key]: 'Submitted',
  [STATUS_OBJ_V2.ARRIVED.key]: 'arrived',
  [STATUS_OBJ_V2.REJECTED.key]: 'Rejected',
};

const VISA_LABELS: EachVisaStatus<TextKey> = {
  [VISA_STATUS_OBJ.DRAFT.key]: 'Drafted',
  [VISA_STATUS_OBJ.REVIEW.key]: 'inReview',
  [VISA_STATUS_OBJ.REJECTED.key]: 'Rejected',
  [VISA_STATUS_OBJ.GRANTED.key]: 'Granted',
};

function label(labels: Labels, status: StoredStatus): string {
  // No table has an entry for 0, so a missing status or key ends as an empty string, as does a
  // deleted visa's -1.
  const key = labels[status?.key ?? 0];
  return key ? strings(key) : '';
}

export const getArrivalStatusText = (status: StoredStatus): string => label(ARRIVAL_LABELS, status);

export const getVisaStatusText = (status: StoredStatus): string => label(VISA_LABELS, status);
