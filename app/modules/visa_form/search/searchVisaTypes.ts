import type { VisaOffers } from '@/app/modules/form_pages';
import type { VisaExemption, VisaType } from '@/shared/domain/records/references';
import { isExemption } from '@/shared/domain/visas/visaTypeOffers';
import { pickFields } from '@/shared/utilities/fields';

/** Which of the visas that a traveller may choose fit a planned stay. */

const DAY = 1;
const MONTH = 2;
const YEAR = 3;

/** An exemption lasts as long as the traveller's own, and comes first. */
const ownExemptions = ({ exemptions }: VisaOffers, exemption: VisaExemption | null): VisaType[] =>
  exemption
    ? exemptions.map(({ visaType }) => ({
        ...visaType,
        ...pickFields(exemption, 'limit_duration_of_stay', 'limit_duration_of_stay_type'),
        duration: exemption.limit_duration_of_stay,
        duration_type: exemption.limit_duration_of_stay_type,
        order: 0,
      }))
    : [];

/** Exemptions are for less than a month; those counted in days may be for still less. */
const coversStay = ({ duration, duration_type }: VisaType, days: number) => days < 30 && !(duration_type?.key === DAY && (duration ?? 0) < days);

/** Visas are compared in the unit in which they are counted: one for a stay of weeks, of months or of years. */
function isMeantFor({ code, duration: length, duration_type }: VisaType, days: number): boolean {
  const duration = length ?? 0;
  const unit = duration_type?.key;
  // Whoever was born here stays as long as they like, and an ordinary visa can be extended.
  if (code === 'K' || (code === 'E' && days < 365)) return true;
  // Those that end before the stay can be extended.
  if (days > 365) return unit === YEAR;
  if (days > 30) return (unit === MONTH && duration > days / 30) || (unit === YEAR && duration === 1);
  return (unit === MONTH && duration === 1) || (unit === DAY && duration >= days);
}

/** `day` is what was typed: without it every visa is listed. Special passports have visas of their own, whatever the stay. */
export function searchVisaTypes(offers: VisaOffers, exemption: VisaExemption | null, day: string | undefined, isOrdinary: boolean): VisaType[] {
  const found = [...ownExemptions(offers, exemption), ...offers.visaTypes];
  if (!day) return found;
  const days = Number(day);
  return found.filter((visaType) => (isExemption(visaType) ? coversStay(visaType, days) : !isOrdinary || isMeantFor(visaType, days)));
}
