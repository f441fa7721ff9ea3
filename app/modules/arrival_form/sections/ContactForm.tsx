import { FormList, FormText, Note, PhoneInput, ShadowViewer, useFormActions, useFormState, useFormValues, useSelectData } from '@/app/modules/form';
import { OTHER_ORDER } from '@/shared/domain/formChoices';
import { strings } from '@/shared/i18n/catalogue';

/** What the traveller does, and where they can be reached. */
export function ContactForm() {
  const { set } = useFormActions();
  const onSelectData = useSelectData();
  const { occupationOption, phoneCountryCode, phoneNumber } = useFormValues('occupationOption', 'phoneCountryCode', 'phoneNumber');
  const isWrong = useFormState(({ errors }) => Boolean(errors.phoneNumber));
  return (
    <ShadowViewer title={strings('Contactnumber')}>
      <FormList field="occupationOption" label={strings('occupation')} required />
      {occupationOption?.order === OTHER_ORDER && <FormText field="occupation" label={`${strings('occupation')} (${strings('Others')})`} required stringType="no-symbol" />}
      <PhoneInput
        country={phoneCountryCode}
        phone={phoneNumber}
        required
        error={isWrong}
        onCountry={() => onSelectData('phoneCountryCode', strings('countryCode'))}
        phoneChange={(phone) => set('phoneNumber', phone)}
      />
      <Note>{`${strings('phoneNote')}\n${strings('phoneExample')}`}</Note>
    </ShadowViewer>
  );
}
