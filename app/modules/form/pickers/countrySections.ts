import { COUNTRY_LISTING, DOREDURU_PHONE, type PhoneCountry } from '@/shared/domain/travellers/phoneCountries';

export interface CountrySection {
  /** A letter, or "#" for names that don't begin with a letter from A to Z. */
  title: string;
  countries: PhoneCountry[];
}

const letterOf = ({ name }: PhoneCountry) => /^[a-z]/i.exec(name)?.[0].toUpperCase() ?? '#';

/** "#" stands after Z. */
const rank = (title: string) => (title === '#' ? '~' : title);

/** The countries with their calling codes, grouped by first letter. Doreduru stands above the groups. */
export function countrySections(): CountrySection[] {
  const sections = new Map<string, PhoneCountry[]>();
  for (const country of COUNTRY_LISTING) {
    if (country.name === DOREDURU_PHONE.name) continue;
    const title = letterOf(country);
    sections.set(title, [...(sections.get(title) ?? []), country]);
  }
  return [...sections]
    .map(([title, countries]) => ({ title, countries: countries.sort((first, second) => (first.name.toUpperCase() < second.name.toUpperCase() ? -1 : 1)) }))
    .sort((first, second) => (rank(first.title) < rank(second.title) ? -1 : 1));
}
