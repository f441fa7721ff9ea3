import type { Edition } from '@/shared/domain/edition';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import type { DataSelectorParams } from '@/shared/routes';
import type { FormValues } from '../formValues';

/** The ports of all forms are those of this travel mode, whatever mode the form holds. */
const TRAVEL_MODE_OF_PORTS = 'PuYSvyowYcghwzgzzFvk';

type List = Omit<DataSelectorParams, 'title' | 'field'> & { title: TextKey };

const PLACE = { icon: 'navigate-outline' };
const COUNTRIES = { listType: 'GEO_COUNTRIES', orderByField: 'en_short_name', useLetterAvatar: true } as const;

/** Where the person comes from and goes to: countries, in the mainland edition cities. */
const places = (title: TextKey, edition: Edition): List =>
  edition === 'global' ? { ...COUNTRIES, title } : { listType: 'GEO_CITY', orderByField: 'city', useLetterAvatar: true, title };

/** Which list a field is chosen from. */
const LISTS = {
  portOfEntry: () => ({ ...PLACE, listType: 'PORT_OF_ENTRY', title: 'PortofEntry', selectedKey: TRAVEL_MODE_OF_PORTS }),
  province: () => ({ ...PLACE, listType: 'GEO_PROVINCE', title: 'province', orderByField: 'en_name' }),
  travelPurposeOption: ({ visaType }, edition) => ({
    listType: 'TRAVEL_PURPOSE',
    title: 'travelPurpose',
    orderByField: 'order',
    noAvatar: true,
    // Only the mainland's service narrows the purposes to those of the visa.
    selectedKey: edition === 'mainland' ? visaType?.key : null,
  }),
  lastCity: (_values, edition) => places('lastCity', edition),
  nextCity: (_values, edition) => places('nextCity', edition),
  nationality: () => ({ ...COUNTRIES, title: 'PassportIssuedCountry', isNationality: true }),
  birthCountry: () => ({ ...COUNTRIES, title: 'countryBirth' }),
  passportType: () => ({ listType: 'PASSPORT_TYPE', title: 'Traveldocumenttype', orderByField: 'order', noAvatar: true }),
  phoneCountryCode: () => ({ listType: 'PHONE_COUNTRIES', title: 'countryCode', noAvatar: true }),
  occupationOption: () => ({ ...PLACE, listType: 'OCCUPATION', title: 'occupation', orderByField: 'order' }),
} satisfies { [Field in keyof FormValues]?: (values: FormValues, edition: Edition) => List };

export type ListField = keyof typeof LISTS;

/** How the picker of a field is opened. */
export function fieldList(field: ListField, values: FormValues, edition: Edition): DataSelectorParams {
  const list: List = LISTS[field](values, edition);
  return { ...list, field, title: strings(list.title) };
}
