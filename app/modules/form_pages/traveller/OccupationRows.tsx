import { FormList, FormText, useFormState } from '@/app/modules/form';
import { OTHER_ORDER } from '@/shared/domain/forms/formChoices';
import { strings } from '@/shared/i18n/catalogue';

/** The traveller's occupation. People type an occupation that isn't in the list. That text field also shows where the form doesn't ask for the list. */
export function OccupationRows({ isAsked = true, required = true }: { isAsked?: boolean; required?: boolean }) {
  const isOther = useFormState(({ values }) => values.occupationOption?.order === OTHER_ORDER);
  return (
    <>
      {isAsked && <FormList field="occupationOption" label={strings('occupation')} required={required} />}
      {isOther && (
        <FormText
          field="occupation"
          label={`${strings('occupation')} (${strings('Others')})`}
          required={required}
          stringType="no-symbol"
          autoCapitalize="sentences"
        />
      )}
    </>
  );
}
