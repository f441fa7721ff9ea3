import { FormList, FormPhone, FormText, ManualText, Note, ShadowViewer, useFormValues } from '@/app/modules/form';
import { OTHER_ORDER } from '@/shared/domain/formChoices';
import { strings } from '@/shared/i18n/catalogue';

/** What the traveller does, and where they can be reached. */
export function ContactForm() {
  const { occupationOption } = useFormValues('occupationOption');
  return (
    <ShadowViewer>
      <FormList field="occupationOption" label={strings('occupation')} required />
      {occupationOption?.order === OTHER_ORDER && <FormText field="occupation" label={`${strings('occupation')} (${strings('Others')})`} required stringType="no-symbol" />}
      <ManualText label={strings('Contactnumber')} />
      <FormPhone />
      <Note>{`${strings('phoneNote')}\n${strings('phoneExample')}`}</Note>
    </ShadowViewer>
  );
}
