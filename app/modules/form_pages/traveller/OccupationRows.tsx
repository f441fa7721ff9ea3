import { FormList, FormText, useFormState } from '@/app/modules/form';
import { OTHER_ORDER } from '@/shared/domain/forms/formChoices';
import { strings } from '@/shared/i18n/catalogue';

/** What the traveller does. An occupation that no list has is typed, also where the list isn't asked for. */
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
