import { users } from './accounts';
import { airlines } from './airlines';
import { temples } from './attractions';
import { countries } from './countries';
import { exemptions } from './exemptions';
import { goodCurrencies, goodUnits } from './goods';
import { healthQuestions, symptoms } from './healthQuestions';
import { tutorials } from './help';
import { announcements, visaTerms } from './notices';
import { occupations } from './occupations';
import { passportTypes } from './passportTypes';
import { cities } from './places/cities';
import { communes, villages } from './places/communes';
import { districts } from './places/districts';
import { homes } from './places/homes';
import { provinces } from './places/provinces';
import { ports } from './ports';
import { systemApplications, settings } from './settings';
import { officers } from './stations/officers';
import { stations } from './stations/stations';
import { travelPurposes } from './travelPurposes';
import type { SeedCollection } from './types';
import { videos } from './videos';
import { visaTypes } from './visaTypes';

/** The records that the operator's back office publishes before the first traveller comes. */
export const seedCollections: SeedCollection[] = [
  { collection: 'settings', documents: settings },
  { collection: 'settings/eform/announcements', documents: announcements },
  { collection: 'settings/eform/terms_conditions', documents: visaTerms },
  { collection: 'sys_apps', documents: systemApplications },
  { collection: 'users', documents: users },
  { collection: 'countries', documents: countries },
  { collection: 'countries_exemptions', documents: exemptions },
  { collection: 'passport_types', documents: passportTypes },
  { collection: 'visa', documents: visaTypes },
  { collection: 'occupations', documents: occupations },
  { collection: 'travel_purpose', documents: travelPurposes },
  { collection: 'port_of_entrys', documents: ports },
  { collection: 'airlines', documents: airlines },
  { collection: 'declaration_questions', documents: healthQuestions },
  { collection: 'health_symptoms', documents: symptoms },
  { collection: 'good_units', documents: goodUnits },
  { collection: 'good_currency', documents: goodCurrencies },
  { collection: 'geo_provinces', documents: provinces },
  { collection: 'geo_districts', documents: districts },
  { collection: 'geo_communes', documents: communes },
  { collection: 'geo_villages', documents: villages },
  { collection: 'cities', documents: cities },
  { collection: 'homes', documents: homes },
  { collection: 'temple', documents: temples },
  { collection: 'video', documents: videos },
  { collection: 'tutorials', documents: tutorials },
  { collection: 'police_stations', documents: stations },
  { collection: 'police_station_contacts', documents: officers },
];
