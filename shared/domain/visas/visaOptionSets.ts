import type { Edition } from '../edition';
import type { VisaOptionKey } from './visaOptions';

/** The sets of visa options that rules ask for, by key. */
type Keys = readonly VisaOptionKey[];

/** A confirmed submission needs no visa application. */
export const no_application_options: Keys = ['E_VISA', 'VISA_EXEMPTION', 'VISA_EXTENSION', 'VISA_EXEMPTION_A', 'VISA_EXEMPTION_B'];

/** A confirmed declaration is charged nothing. */
export const no_charge_options: Keys = ['E_VISA', 'VISA_EXEMPTION', 'VISA_EXTENSION'];

/** The traveller already holds a visa. */
export const exist_visa_options: Keys = ['E_VISA', 'VISA_EXTENSION'];

/** No visa type is chosen beside the option. */
export const no_visa_type_options: Keys = ['VISA_EXTENSION', 'E_VISA', 'VOA'];

/** The form has no payment page. */
export const no_payment_options: Keys = [
  'VOA',
  'VISA_EXTENSION',
  'VISA_EXEMPTION',
  'E_VISA',
  'VISA_K',
  'VISA_A',
  'VISA_B',
  'VISA_C',
  'VISA_EXEMPTION_A',
  'VISA_EXEMPTION_B',
];

/** Cards name the option itself instead of a visa type. */
export const free_visa_options: Keys = ['VOA', 'VISA_EXTENSION', 'VISA_EXEMPTION', 'E_VISA', 'VISA_EXEMPTION_A', 'VISA_EXEMPTION_B'];

/** The visa page has a field for supporting documents. */
export const required_docs_options: Record<Edition, Keys> = {
  global: ['VISA_A', 'VISA_B', 'VISA_C', 'VISA_K', 'VISA_D'],
  mainland: ['VISA_A', 'VISA_B', 'VISA_C', 'VISA_K', 'VISA_E'],
};

const NEW_VISAS: Keys = ['VISA_A', 'VISA_B', 'VISA_C', 'VISA_D', 'VISA_E', 'VISA_K', 'VISA_T'];

/** Lists of visa applications show these. */
export const listing_visa_types: Record<Edition, Keys> = {
  global: ['VISA_EXEMPTION_A', 'VISA_EXEMPTION_B', ...NEW_VISAS],
  mainland: NEW_VISAS,
};

/** Whether a stored visa option is in a set. */
export const isVisaOptionIn = (option: { key?: string | null } | null | undefined, keys: Keys): boolean => keys.some((key) => key === option?.key);
