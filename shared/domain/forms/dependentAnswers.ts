import { OTHER_ORDER } from './formChoices';
import { type FormValues, isMissing } from './formValues';

/** Other answers that change with a field of the journey, the address or the occupation. The same in every form. */
export function followTrip(field: keyof FormValues, values: FormValues): Partial<FormValues> {
  const isOther = (values[field] as { order?: number } | null)?.order === OTHER_ORDER;
  if (field === 'province' && !isMissing(values.province)) return { district: null, commune: null, village: null };
  if (field === 'travelPurposeOption' && isOther) return { travelPurpose: '' };
  if (field === 'occupationOption' && isOther) return { occupation: '' };
  return {};
}

/** In a private home the traveller's own number is suggested as the home's telephone, until they give another number. */
const isAtHome = ({ accommodationType }: FormValues) => accommodationType?.key === 'PRIVATE_RESIDENTIAL';

/** Other answers that change with a field of a declaration, for one traveller or a group. */
export function followArrival(field: keyof FormValues, values: FormValues, former: FormValues): Partial<FormValues> {
  switch (field) {
    // The visas on offer depend on the passport type and on the nationality.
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
