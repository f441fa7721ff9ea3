import type { VisaMovement } from '@/shared/domain/records/visa';
import { orderByDesc } from '@/shared/utilities/lists';

/** A declaration whose visa choice was changed has left earlier applications behind: the newest one counts. */
export function newestApplication(rows: readonly VisaMovement[]): VisaMovement[] {
  const [newest] = orderByDesc(rows, 'updated_at');
  return rows.filter(({ headerKey }) => headerKey === newest?.headerKey);
}
