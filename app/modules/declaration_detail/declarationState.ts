import type { AppConfig } from '@/services/session/types';
import type { Edition } from '@/shared/domain/edition';
import { hasEnded, mayExpire } from '@/shared/domain/declarations/arrivalDays';
import { countsAtBorder } from '@/shared/domain/declarations/borderCode';
import { isReady } from '@/shared/domain/travellers/groupTravellers';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Nothing } from '@/shared/domain/records/values';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { exist_visa_options, isVisaOptionIn, no_application_options } from '@/shared/domain/visas/visaOptionSets';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import { isDecided } from '@/shared/domain/visas/visaProgress';

/** What the page of a declaration depends on, besides its records. */
export interface Viewing {
  edition: Edition;
  config: AppConfig | Nothing;
  isCounter: boolean;
  today: Date;
}

export const isCodeExpired = (row: ArrivalMovement, { edition, config, today }: Viewing): boolean => mayExpire(edition, config) && hasEnded(row, today, config);

/**
 * Whether the traveller gets the code for the border, in whatever network they are. The mainland edition also draws the code of a declaration in
 * review, and that of an expired one crossed out.
 */
export const hasCode = (row: ArrivalMovement, application: VisaMovement | Nothing, viewing: Viewing): boolean =>
  viewing.edition === 'mainland'
    ? isReady(row) || isOneOf(row.status, STATUS_OBJ_V2.IN_REVIEW)
    : !isCodeExpired(row, viewing) && countsAtBorder(row, application);

/** Whether officers have decided on a visa that the traveller applied for. */
export const hasDecision = (visa: VisaMovement | Nothing): visa is VisaMovement =>
  Boolean(visa?.visaType) && !isVisaOptionIn(visa?.visaOption, no_application_options) && isDecided(visa);

/** What the traveller has told about the visa that they hold. Not every form asks for it. */
export const existingVisa = (row: ArrivalMovement) => ({
  issued: row.exist_visa_issue_date ?? row.dateOfIssueEVisa,
  expires: row.exist_visa_expire_date ?? row.dateOfExpiryEVisa,
  photo: (row.exist_visa_file ?? row.visaDocEVisaPhoto)?.downloadUrl,
});

/** What stands below the code: the progress of the visa application, or the visa that the traveller already holds. */
export function visaBlock(row: ArrivalMovement, visa: VisaMovement | Nothing, viewing: Viewing): 'application' | 'existing' | null {
  const isUnderWay = viewing.edition === 'global' ? !viewing.isCounter && !isCodeExpired(row, viewing) && visa?.visaType?.type?.key === 1 : hasDecision(visa);
  if (isUnderWay) return 'application';

  const isWaived = viewing.config?.disable_stay_permit_requirement && isOneOf(row.visaOption, VISA_OPTIONS.VISA_EXTENSION);
  return isVisaOptionIn(row.visaOption, exist_visa_options) && !isWaived && Object.values(existingVisa(row)).some(Boolean) ? 'existing' : null;
}
