import { followTrip } from '@/app/modules/form_pages';
import type { FormValues } from '@/shared/domain/formValues';

/** Who stays privately is reached there by their own number, unless they give another. */
const isAtHome = ({ accommodationType }: FormValues) => accommodationType?.key === 'PRIVATE_RESIDENTIAL';

/** What a change in a declaration's form brings with it. */
export function followArrival(field: keyof FormValues, values: FormValues, former: FormValues): Partial<FormValues> {
  switch (field) {
    // Which visas there are depends on both.
    case 'passportType':
    case 'nationality':
      return { visaOption: null, visaType: null };
    case 'dateOfArrival':
      return { intendedDateOfEntry: values.dateOfArrival, dateDoreduruDeparture: null };
    case 'accommodationType':
      if (isAtHome(values) === isAtHome(former)) return {};
      return { hotelNumber: values.otherHotelNumber ?? (isAtHome(values) ? values.phoneNumber : null), otherHotelNumber: values.hotelNumber };
    case 'phoneNumber':
      return isAtHome(values) && values.hotelNumber === former.phoneNumber ? { hotelNumber: values.phoneNumber } : {};
    default:
      return followTrip(field, values);
  }
}
