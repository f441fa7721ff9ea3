import { useEdition } from '@/shared/edition';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isRefused, statusKeysOf } from '@/shared/domain/visas/visaProgress';
import { readTime } from '@/shared/utilities/dates';
import { VisaOnlineMovementDAO } from '@/storage/DBLocal';
import { useRows } from '@/storage/useRows';
import { mapVisaCondition } from './visaQuery';

const SUCCESSFUL = statusKeysOf('inReview', 'granted');

/**
 * Finds the refused applications after which the same traveller has applied again, unless the second application is a draft or was refused, too. Nobody
 * has to apply once more for these. Undefined until the device's records are read.
 */
export function useSecondApplications(applications: readonly VisaMovement[]): ((refused: VisaMovement) => boolean) | undefined {
  const edition = useEdition();
  const travellers = applications.filter(isRefused).flatMap(({ profile_key }) => profile_key || []);
  const { where = [], ...order } = mapVisaCondition({ status_keys: SUCCESSFUL }, edition);
  const others = useRows(VisaOnlineMovementDAO, travellers.length > 0 ? { where: [...where, ['profile_key', 'in', travellers]], ...order } : null);
  return others && ((visa) => isRefused(visa) && others.some((other) => other.profile_key === visa.profile_key && isLater(other, visa)));
}

const isLater = (second: VisaMovement, first: VisaMovement) => Number(readTime(second.created_at)) > Number(readTime(first.created_at));
