import type { VisaOffers } from '@/app/modules/form_pages';
import type { VisaExemption, VisaType } from '@/shared/domain/records/references';
import { isExemption } from '@/shared/domain/visas/visaTypeOffers';
import { pickTruthy } from '@/shared/utilities/fields';

/** Finds the visas that fit a planned stay, among those that the traveller can choose. */

const DAY = 1;
const MONTH = 2;
const YEAR = 3;

/** The exemptions with the length of stay of the traveller's own exemption. They come first in the list. */
const ownExemptions = ({ exemptions }: VisaOffers, exemption: VisaExemption | null): VisaType[] =>
  exemption
    ? exemptions.map(({ visaType }) => ({
        ...visaType,
        ...pickTruthy(exemption, 'limit_duration_of_stay', 'limit_duration_of_stay_type'),
        duration: exemption.limit_duration_of_stay,
        duration_type: exemption.limit_duration_of_stay_type,
        order: 0,
      }))
    : [];

/** An exemption covers a stay of less than a month, or fewer days if it is counted in days. */
const coversStay = ({ duration, duration_type }: VisaType, days: number) => days < 30 && !(duration_type?.key === DAY && (duration ?? 0) < days);

/** Whether a visa is meant for a stay of this length. Short stays, stays of several months and stays of more than a year each have their own visas. */
function isMeantFor({ code, duration: length, duration_type }: VisaType, days: number): boolean {
  const duration = length ?? 0;
  const unit = duration_type?.key;
  // People who were born here can stay as long as they like, and an ordinary visa can be extended.
  if (code === 'K' || (code === 'E' && days < 365)) return true;
  // Visas that are shorter than the stay also fit, since they can be extended.
  if (days > 365) return unit === YEAR;
  if (days > 30) return (unit === MONTH && duration > days / 30) || (unit === YEAR && duration === 1);
  return (unit === MONTH && duration === 1) || (unit === DAY && duration >= days);
}

/** `day` is the typed number of days. Without it every visa is listed. Special passports have their own visas, which fit any length of stay. */
export function searchVisaTypes(offers: VisaOffers, exemption: VisaExemption | null, day: string | undefined, isOrdinary: boolean): VisaType[] {
  const found = [...ownExemptions(offers, exemption), ...offers.visaTypes];
  if (!day) return found;
  const days = Number(day);
  return found.filter((visaType) => (isExemption(visaType) ? coversStay(visaType, days) : !isOrdinary || isMeantFor(visaType, days)));
}
