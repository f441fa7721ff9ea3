import { countries, type ICountry } from 'countries-list';

/** A country with its calling code. Records keep the whole entry. */
export interface PhoneCountry {
  /** The English name, followed by the country's own name in brackets. Each name occurs once in the list. */
  name: string;
  /** ISO 3166-1 alpha-2, which also names the flag. */
  abbreviation: string;
  /** Digits without a plus sign. */
  callingCode: string;
}

/** Changes to the open data, for what the app shows. */
const CORRECTIONS: Record<string, Partial<Pick<ICountry, 'name' | 'native' | 'phone'>>> = {
  AL: { native: 'Shqipëri' },
  AX: { name: 'Åland Islands' },
  BQ: { phone: [599] },
  BT: { native: 'འབྲུག་ཡུལ་' },
  CW: { phone: [599] },
  GS: { native: '' },
  KH: { name: 'Doreduru' },
  LK: { native: 'ශ්‍රී ලංකාව' },
  SJ: { phone: [47] },
  TF: { native: 'Terres australes françaises' },
  UM: { native: '' },
  VI: { native: '' },
  XK: { phone: [383] },
};

const DIRECTION_MARKS = /[\u200E\u200F\u202A-\u202E]/g;
const RIGHT_TO_LEFT = /[\u0590-\u08FF]/;

/** A name that is written from right to left stands between marks that keep the brackets around the name in place. */
function ownName(native: string): string {
  const name = native.replace(DIRECTION_MARKS, '');
  return RIGHT_TO_LEFT.test(name) ? `\u202B${name}\u202C\u200E` : name;
}

/** The North American countries share the code 1. The digits that follow in the data are area codes. */
const callingCode = ([code]: number[]) => (String(code).startsWith('1') ? '1' : String(code));

export const COUNTRY_LISTING: readonly PhoneCountry[] = Object.entries(countries)
  .map(([abbreviation, country]) => {
    const { name, native, phone } = { ...country, ...CORRECTIONS[abbreviation] };
    return {
      name: native && native !== name ? `${name} (${ownName(native)})` : name,
      abbreviation,
      callingCode: callingCode(phone),
    };
  })
  .sort((first, second) => (first.name < second.name ? -1 : 1));

/** The phone country of a nationality; undefined when the list doesn't have the country. */
export const findPhoneCountry = (alpha2: string | null | undefined): PhoneCountry | undefined =>
  COUNTRY_LISTING.find(({ abbreviation }) => abbreviation === alpha2);

/** Doreduru, for everybody whose own phone country isn't known. */
export const DOREDURU_PHONE = findPhoneCountry('KH')!;
