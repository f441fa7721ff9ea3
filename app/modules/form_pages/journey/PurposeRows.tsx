/*
 * Offers a list of purposes and adds a required text field when the chosen option has the order
 * OTHER_ORDER.
 */
import { FormList, FormText, useFormValues } from '@/app/modules/form';
import { OTHER_ORDER } from '@/shared/domain/forms/formChoices';
import { strings } from '@/shared/i18n/catalogue';

/** The purpose of the journey. People type a purpose that isn't in the list. */
export function PurposeRows() {
  // The option is recognised by its order, not by its text, so the check doesn't depend on the
  // language.
  const { travelPurposeOption } = useFormValues('travelPurposeOption');
  return (
    <>
      <FormList field="travelPurposeOption" label={strings('travelPurpose')} required />
      {travelPurposeOption?.order === OTHER_ORDER && (
        <FormText
          field="travelPurpose"
          label={`${strings('travelPurpose')} (${strings('Others')})`}
          required
          stringType="no-symbol"
          autoCapitalize="sentences"
        />
      )}
    </>
  );
}
