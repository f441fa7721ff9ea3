/*
 * Asks for the number, dates and picture of a visa held already, and draws nothing unless the
 * rules ask for its number.
 */
import { FormDate, FormFile, FormText, ShadowViewer, useForm, useFormValues } from '@/app/modules/form';
import { strings } from '@/shared/i18n/catalogue';
import { formatFormDate } from '@/shared/utilities/dates';
import { useVisaRules } from './useVisaRules';

/** The visa or stay permit that the traveller holds already. */
export function ExistingVisa() {
  const { asks } = useVisaRules();
  const { current_date } = useForm();
  const { exist_visa_issue_date } = useFormValues('exist_visa_issue_date');
  // Stands after the hooks, since React needs them to be called in the same order on each render.
  if (!asks('exist_visa_no')) return null;
  // The expiry date may not lie before the issue date; while that is empty, the form's current
  // date is the limit. The picture has a rule of its own and can be optional.
  return (
    <ShadowViewer title={strings('Visainfo')}>
      <FormText field="exist_visa_no" label={strings('VISANo')} required stringType="document" autoCapitalize="characters" />
      <FormDate field="exist_visa_issue_date" label={strings('VisaIssuedDate')} required maximumDate={current_date} />
      <FormDate field="exist_visa_expire_date" label={strings('VisaExpiryDate')} required minimumDate={formatFormDate(exist_visa_issue_date) ?? current_date} />
      <FormFile field="exist_visa_file" label={strings('visaPhoto')} subTitle={strings('ClickheretouploadeVisaphoto')} required={asks('exist_visa_file')} />
    </ShadowViewer>
  );
}
