/*
 * Looks up one configured reference record and, once both the form and the record are ready, hands
 * it to the form as a preset.
 */
import { useFormActions, useFormState } from '@/app/modules/form';
import { useEffect } from 'react';
import { useFetchDefaultData } from '@/services/queries';
import type { ListDataType, ReferenceOption } from '@/shared/domain/forms/referenceLists';
import { type FormValues, isMissing } from '@/shared/domain/forms/formValues';

/** Fills an empty field with the record that the configuration names. A choice of the traveller stays. */
export function useDefaultRecord<Field extends keyof FormValues>(
  field: Field,
  listType: ListDataType,
  key: string | undefined,
  toValue: (record: ReferenceOption) => FormValues[Field],
): void {
  const { preset } = useFormActions();
  // False while the form is loading, so that a stored value which hasn't arrived yet isn't
  // mistaken for an empty field.
  const isEmpty = useFormState(({ values, isLoading }) => !isLoading && isMissing(values[field]));
  const { data } = useFetchDefaultData({ listType, selectedKey: key }, Boolean(key));
  useEffect(() => {
    if (isEmpty && data) preset({ [field]: toValue(data) });
  }, [isEmpty, data, preset, field, toValue]);
}
