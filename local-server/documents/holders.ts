import type { TravellerDetail } from '@/shared/domain/records/traveller';
import type { VisaMovement } from '@/shared/domain/records/visa';

const isSame = (one: TravellerDetail, other: TravellerDetail, ...fields: (keyof TravellerDetail)[]): boolean =>
  fields.every((field) => one[field] && one[field] === other[field]);

/**
 * Whether a visa is for this traveller, whichever account has made the two records. The passport may have been renewed since, or the name may have been
 * corrected. The header of an application is nobody's visa.
 */
export const isHeldBy = (visa: VisaMovement, traveller: TravellerDetail): boolean =>
  !visa.isHeader && (isSame(visa, traveller, 'passportNumber') || isSame(visa, traveller, 'givenName', 'dob_key'));
