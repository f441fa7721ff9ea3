import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import { inOrderOfEntry } from '@/shared/domain/travellers/groupTravellers';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { isOneOf } from '@/shared/domain/statuses/statuses';
import { formatFormDate } from '@/shared/utilities/dates';

const changedAt = ({ updated_at }: ArrivalMovement) => formatFormDate(updated_at)?.getTime() ?? 0;

/**
 * The travellers of a declaration from several sources. Where two know the same traveller the newer record counts, also when it says that
 * they are gone; of two equal ones that of the first source.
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
