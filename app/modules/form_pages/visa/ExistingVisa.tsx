/*
 * Shows the number, dates and file of a visa already held, all of which write to the form by field
 * name. The issue date is read back from the form to limit the expiry date.
 */
import { FormDate, FormFile, FormText, ShadowViewer, useFormValues } from '@/app/modules/form';
import { useToday } from '@/services/today';
import { strings } from '@/shared/i18n/catalogue';
import { formatFormDate } from '@/shared/utilities/dates';
import { useVisaRules } from './useVisaRules';

/** The fields for a visa or stay permit that the traveller already holds. */
export function ExistingVisa() {
  const { asks } = useVisaRules();
  const today = useToday();
  // An issue date of 10 May makes 10 May the earliest expiry; while it gives no date, today is the
  // limit.
  const { exist_visa_issue_date } = useFormValues('exist_visa_issue_date');
  // The hooks above must run before this return, because React needs the same hooks on each
  // render.
  if (!asks('exist_visa_no')) return null;
  return (
    <ShadowViewer title={strings('Visainfo')}>
      <FormText field="exist_visa_no" label={strings('VISANo')} required stringType="document" autoCapitalize="characters" />
      <FormDate field="exist_visa_issue_date" label={strings('VisaIssuedDate')} required maximumDate={today} />
      <FormDate field="exist_visa_expire_date" label={strings('VisaExpiryDate')} required minimumDate={formatFormDate(exist_visa_issue_date) ?? today} />
      <FormFile field="exist_visa_file" label={strings('visaPhoto')} subTitle={strings('ClickheretouploadeVisaphoto')} required={asks('exist_visa_file')} />
    </ShadowViewer>
  );
}
