import { OTHER_ORDER } from './formChoices';
import { type FormValues, isMissing } from './formValues';

/** What else changes with a field of the journey, the address or the occupation, in every form alike. */
export function followTrip(field: keyof FormValues, values: FormValues): Partial<FormValues> {
  const isOther = (values[field] as { order?: number } | null)?.order === OTHER_ORDER;
  if (field === 'province' && !isMissing(values.province)) return { district: null, commune: null, village: null };
  if (field === 'travelPurposeOption' && isOther) return { travelPurpose: '' };
  if (field === 'occupationOption' && isOther) return { occupation: '' };
  return {};
}

/** Who stays privately is reached there by their own number, unless they give another. */
const isAtHome = ({ accommodationType }: FormValues) => accommodationType?.key === 'PRIVATE_RESIDENTIAL';

/** What else changes with a field of a declaration, a traveller's own or a group's. */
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
