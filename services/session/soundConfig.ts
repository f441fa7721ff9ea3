/*
 * Copies a configuration and deletes each listed field whose value is of another kind, so readers
 * meet a missing field in place of a wrong one.
 */
import type { AppConfig } from './types';

/**
 * Without `-?`, the optional fields would bring `undefined` into this union of names.
 */
type NamesOf<Kind> = { [Name in keyof AppConfig]-?: NonNullable<AppConfig[Name]> extends Kind ? Name : never }[keyof AppConfig];

/**
 * The compiler refuses a name of another kind, but doesn't notice a list field that is absent
 * here.
 */
const LISTS: readonly NamesOf<string[]>[] = [
  'airport_ip',
  'eVisaZezodePrices',
  'extra_logos',
  'disable_visa_ab_countries',
  'visa_multi_entries',
  'hide_payment_options',
  'port_allow_payment_cash',
  'country_allow_payment_cash',
];

const TEXTS: readonly NamesOf<string>[] = [
  'termsAndConditions',
  'visa_term_conditions',
  'website_link',
  'eVisaZezodeLink',
  'hotline_key',
  'port_of_entry_key',
  'province_key',
  'payment_link',
  'check_payment_url',
];

const isText = (value: unknown) => typeof value === 'string';

/** Removes values of the wrong type. People write the configuration by hand, and a mistake there mustn't break a screen. */
export function soundConfig(config: AppConfig | null): AppConfig | null {
  if (!config || typeof config !== 'object') return null;
  const sound = { ...config };
  // One wrong element drops the whole list: `[7]` goes, `[]` stays.
  for (const name of LISTS) if (!Array.isArray(sound[name]) || !sound[name].every(isText)) delete sound[name];
  for (const name of TEXTS) if (!isText(sound[name])) delete sound[name];
  return sound;
}
