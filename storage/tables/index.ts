import type { Table } from '../defineTable';
import { camArrivalMovement } from './camArrivalMovement';
import { camVisaOnlineMovement } from './camVisaOnlineMovement';
import { chatMessages } from './chatMessages';
import { countries } from './countries';
import { occupations } from './occupations';
import { passportTypes } from './passportTypes';
import { policeStationContacts } from './policeStationContacts';
import { policeStations } from './policeStations';
import { portsOfEntry } from './portsOfEntry';
import { profiles } from './profiles';
import { symptoms } from './symptoms';
import { temples } from './temples';
import { travelPurposes } from './travelPurposes';
import { unfilledTables } from './unfilled';

/** All tables on the device. This list decides which tables the file has, what is downloaded, and what a sign-out deletes. */
export const tables: readonly Table[] = [
  profiles,
  symptoms,
  countries,
  camArrivalMovement,
  camVisaOnlineMovement,
  chatMessages,
  passportTypes,
  occupations,
  travelPurposes,
  temples,
  portsOfEntry,
  policeStations,
  policeStationContacts,
  ...unfilledTables,
];
