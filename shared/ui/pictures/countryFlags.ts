/// <reference types="expo/types/metro-require" />

/** The files of the flags. A flag is loaded when it is first shown. */
const flags = require.context('../../../node_modules/flag-icons/flags/4x3', false, /^\.\/[a-z]{2}\.svg$/);

/** Finds the flag of a country by its two-letter code, as an image source; undefined when there is none. */
export function countryFlag(alpha2: string | null | undefined): number | undefined {
  const path = `./${alpha2?.toLowerCase()}.svg`;
  return flags.keys().includes(path) ? flags<number>(path) : undefined;
}
