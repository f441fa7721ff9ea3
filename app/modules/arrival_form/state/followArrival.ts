import { followTrip, type FormValues } from '@/app/modules/form';

/** What a change in a declaration's form brings with it. */
export function followArrival(field: keyof FormValues, values: FormValues): Partial<FormValues> {
  switch (field) {
    // Which visas there are depends on both.
    case 'passportType':
    case 'nationality':
      return { visaOption: null, visaType: null };
    case 'dateOfArrival':
      return { intendedDateOfEntry: values.dateOfArrival, dateDoreduruDeparture: null };
    case 'accommodationType':
      return values.accommodationType?.key === 'PRIVATE_RESIDENTIAL' ? { hotelNumber: values.phoneNumber } : {};
    default:
      return followTrip(field, values);
  }
}
