import type { FormValues, GroupMember } from '@/shared/domain/forms/formValues';
import type { VisaOptionObj } from '@/shared/domain/records/movement';
import type { Nothing } from '@/shared/domain/records/values';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import { pickTruthy } from '@/shared/utilities/fields';

const PAPERS = ['visaDocRefPhoto', 'visaDocEVisaPhoto', 'eVisaNo', 'dateOfExpiryEVisa', 'dateOfIssueEVisa'] as const;

/** The visa that a traveller's form shows first. If it is another visa than before, the documents of the earlier visa are left out. */
export function mapResetEVisa(previous: GroupMember | Nothing, visaOption: VisaOptionObj | Nothing, application: VisaMovement | Nothing): FormValues {
  const noPapers = pickTruthy({} as GroupMember, ...PAPERS);
  if (visaOption && application) return { ...noPapers, visaOption: VISA_OPTIONS.VISA_T, visaType: application.visaType ?? null };
  if (visaOption && visaOption.key !== previous?.visaOption?.key) return { ...noPapers, visaOption, visaType: null };
  return { ...pickTruthy(previous, 'visaType', ...PAPERS), visaOption: previous?.visaOption ?? visaOption ?? null };
}
