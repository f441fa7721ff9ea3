import { systemApplications, settings } from './settings';
import { users } from './accounts';
import { countries } from './countries';
import { exemptions } from './exemptions';
import { occupations } from './occupations';
import { passportTypes } from './passportTypes';
import { ports } from './ports';
import { travelPurposes } from './travelPurposes';
import type { SeedCollection } from './types';
import { visaTypes } from './visaTypes';

export { seedAccounts } from './accounts';

/** What the operator's back office would have published before the first traveller comes. */
export const seedCollections: SeedCollection[] = [
  { collection: 'settings', documents: settings },
  { collection: 'sys_apps', documents: systemApplications },
  { collection: 'users', documents: users },
  { collection: 'countries', documents: countries },
  { collection: 'countries_exemptions', documents: exemptions },
  { collection: 'passport_types', documents: passportTypes },
  { collection: 'visa', documents: visaTypes },
  { collection: 'occupations', documents: occupations },
  { collection: 'travel_purpose', documents: travelPurposes },
  { collection: 'port_of_entrys', documents: ports },
];
