import { FormList, FormText, useFormState } from '@/app/modules/form';
import { useEdition } from '@/services/edition/current';
import { OTHER_ORDER } from '@/shared/domain/formChoices';
import { strings } from '@/shared/i18n/catalogue';

/** What the traveller does, as far as it is asked for. */
export function OccupationRows() {
  const isMainland = useEdition() === 'mainland';
  const isOther = useFormState(({ values }) => values.occupationOption?.order === OTHER_ORDER);
  return (
    <>
      {isMainland && <FormList field="occupationOption" label={strings('occupation')} required />}
      {isOther && <FormText field="occupation" label={`${strings('occupation')} (${strings('Others')})`} required stringType="no-symbol" />}
    </>
  );
}
