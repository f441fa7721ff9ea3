import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import { inOrderOfEntry } from '@/shared/domain/travellers/groupTravellers';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { isOneOf } from '@/shared/domain/statuses/statuses';
import { formatFormDate } from '@/shared/utilities/dates';

const changedAt = ({ updated_at }: ArrivalMovement) => formatFormDate(updated_at)?.getTime() ?? 0;

/**
 * Joins the travellers of a declaration from several sources. Where two sources know the same traveller, the newer record counts, even if it says
 * that the traveller was deleted. Where both records are equally new, the first source counts.
 */
export function mergeTravellers(...sources: readonly (readonly ArrivalMovement[])[]): ArrivalMovement[] {
  const newest = new Map<string, ArrivalMovement>();
  for (const row of sources.flat()) {
    const other = newest.get(row.key);
    if (!row.isHeader && (!other || changedAt(row) > changedAt(other))) newest.set(row.key, row);
  }
  return inOrderOfEntry([...newest.values()].filter(({ isDeleted }) => !isDeleted));
}

/** A group with one member is shown like a single traveller. */
export const isGroup = (travellers: readonly ArrivalMovement[]) => travellers.length > 1 && isOneOf(travellers[0]?.type, E_FORM_TYPE.GROUP);
