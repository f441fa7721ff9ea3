import type { Edition } from '@/shared/domain/edition';
import { DUMMY_OTHER_HOTEL } from '@/shared/domain/forms/formChoices';
import type { DataSelectorParams } from '@/shared/routeParameters/pickers';
import type { FormValues } from '@/shared/domain/forms/formValues';

/** Every form offers the ports of this travel mode, whatever mode of travel its values name. */
const TRAVEL_MODE_OF_PORTS = 'PuYSvyowYcghwzgzzFvk';

type List = Omit<DataSelectorParams, 'title' | 'field'>;

const COUNTRIES = { listType: 'GEO_COUNTRIES', orderByField: 'en_short_name', useLetterAvatar: true } as const;

/** The places from which the traveller comes and to which they go: countries in the global edition, cities in the mainland edition. */
const places = (_values: FormValues, edition: Edition): List =>
  edition === 'global' ? COUNTRIES : { listType: 'GEO_CITY', orderByField: 'city', useLetterAvatar: true };

/** The list from which each field is chosen. */
const LISTS = {
  portOfEntry: () => ({ listType: 'PORT_OF_ENTRY', selectedKey: TRAVEL_MODE_OF_PORTS, icon: 'navigate-outline' }),
  province: () => ({ listType: 'GEO_PROVINCE', orderByField: 'en_name', icon: 'navigate-outline' }),
  accommodationHotel: () => ({ listType: 'HOMES', orderByField: 'en_name', useLetterAvatar: true, additionalOptions: [DUMMY_OTHER_HOTEL] }),
  carrierCode: () => ({ listType: 'CARRIER_CODES', orderByField: 'name', icon: 'navigate-outline' }),
  // Only the mainland's service can limit the purposes to those of the visa.
  travelPurposeOption: ({ visaType }, edition) => ({
    listType: 'TRAVEL_PURPOSE',
    orderByField: 'order',
    noAvatar: true,
    selectedKey: edition === 'mainland' ? visaType?.key : null,
  }),
  lastCity: places,
  nextCity: places,
  nationality: () => ({ ...COUNTRIES, isNationality: true }),
  birthCountry: () => COUNTRIES,
  passportType: () => ({ listType: 'PASSPORT_TYPE', orderByField: 'order', noAvatar: true }),
  phoneCountryCode: () => ({ listType: 'PHONE_COUNTRIES', noAvatar: true }),
  occupationOption: () => ({ listType: 'OCCUPATION', orderByField: 'order', noAvatar: true }),
} satisfies { [Field in keyof FormValues]?: (values: FormValues, edition: Edition) => List };

export type ListField = keyof typeof LISTS;

/** The parameters with which the picker of a field opens. */
export const fieldList = (field: ListField, title: string, values: FormValues, edition: Edition): DataSelectorParams => ({
  ...LISTS[field](values, edition),
  field,
  title,
});
