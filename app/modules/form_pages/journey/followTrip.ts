import { OTHER_ORDER } from '@/shared/domain/formChoices';
import { type FormValues, isMissing } from '@/shared/domain/formValues';

/** What changes with a field of the journey, the address or the occupation, in every form alike. */
export function followTrip(field: keyof FormValues, values: FormValues): Partial<FormValues> {
  const isOther = (values[field] as { order?: number } | null)?.order === OTHER_ORDER;
  if (field === 'province' && !isMissing(values.province)) return { district: null, commune: null, village: null };
  if (field === 'travelPurposeOption' && isOther) return { travelPurpose: '' };
  if (field === 'occupationOption' && isOther) return { occupation: '' };
  return {};
}
