/*
 * Chooses the colour of an arrival or visa status from its stored key. Both lookups read a table
 * and fall back to the colour of a draft, so a missing status or an unknown key still gets a
 * colour. Only arrivals differ by edition, which the caller passes in.
 */
import type { Edition } from '@/shared/domain/edition';
import { type EachVisaStatus, STATUS_OBJ_V2, VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { COLORS } from './theme';

// The colours of statuses. A status that isn't named here has the colour of a draft.

type StoredStatus = { key?: number | null } | null | undefined;
type Palette = Partial<Record<number, string>>;

const { ACTIVE, IN_REVIEW, SUBMITTED, ARRIVED } = STATUS_OBJ_V2;

/**
 * `SUBMITTED` has no entry under `mainland`, so there it falls back to the draft's '#FF4500',
 * while `global` gives it '#0052A3'.
 */
const ARRIVAL_COLORS: Record<Edition, { draft: string; others: Palette }> = {
  global: {
    draft: '#FF9E0B',
    others: {
      [ACTIVE.key]: '#2ED158',
      [IN_REVIEW.key]: '#0052A3',
      [SUBMITTED.key]: '#0052A3',
      [ARRIVED.key]: '#0052A3',
    },
  },
  mainland: {
    draft: '#FF4500',
    others: { [ACTIVE.key]: COLORS.GREEN, [IN_REVIEW.key]: COLORS.LINK, [ARRIVED.key]: COLORS.PRIMARY },
  },
};

const VISA_COLORS: EachVisaStatus<string> = {
  [VISA_STATUS_OBJ.DRAFT.key]: COLORS.SECONDARY,
  [VISA_STATUS_OBJ.REVIEW.key]: COLORS.LINK,
  [VISA_STATUS_OBJ.REJECTED.key]: COLORS.RED,
  [VISA_STATUS_OBJ.GRANTED.key]: COLORS.GREEN,
};

export function getArrivalStatusColor(status: StoredStatus, edition: Edition): string {
  const { draft, others } = ARRIVAL_COLORS[edition];
  return others[status?.key ?? 0] ?? draft;
}

export const getVisaStatusColor = (status: StoredStatus): string => (VISA_COLORS as Palette)[status?.key ?? 0] ?? COLORS.SECONDARY;
