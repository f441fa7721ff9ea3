import { isDeepStrictEqual } from 'node:util';
import { fieldAt, fieldText } from './fieldPaths';
import { takesNextNumber } from './applicationNumbers';
import { onlyChanges } from './changes';
import { applicationSearches, declarationSearches, type Extent, type Search, visaAndJourney } from './found';
import { isChosen, ownRoom, readsRecord, writesRecord } from './ownership';
import type { Condition } from './request';
import { takesApplication, takesBill, takesDeclaration } from './steps';
import type { WireFields } from './types';

export interface Rule {
  /** Open to those who haven't signed in as well. */
  open?: true;
  /** Not only to read: what they write is judged all the same. */
  openToWriters?: true;
  read?: Condition;
  write?: Condition;
  /** What others than `read` says may see of a record. */
  glimpse?: { when: Condition; tells: Extent };
  /** How others find these records. */
  searches?: readonly Search[];
}

/** Everything below an account's own document is the account's. */
const below: Condition = ({ account, ids }) => ids[0] === account;

const all =
  (...conditions: Condition[]): Condition =>
  (request) =>
    conditions.every((condition) => condition(request));

function addresseesOf(fields: WireFields | undefined): (string | undefined)[] {
  const addressees = fields?.notifyTo;
  const values = addressees && 'arrayValue' in addressees ? (addressees.arrayValue.values ?? []) : [];
  return values.map((value) => ('stringValue' in value ? value.stringValue : undefined));
}

const isAddressee: Condition = ({ account, before }) => !before || addresseesOf(before).includes(account);

/** Set as for the application. */
const officersAccount = process.env.EXPO_PUBLIC_OFFICERS_ACCOUNT ?? 'officers';

/** Travellers tell the officers, and nobody else. */
const toOfficers: Condition = ({ before, after }) => [before, after].every((notice) => !notice || addresseesOf(notice).join() === officersAccount);

/** A notice is from whoever writes it, and names nobody else as its sender. */
const isOwnNotice: Condition = ({ account, before, after }) => {
  const sender = fieldAt(after, ['notifyBy', 'key']);
  return (
    after !== undefined &&
    [before ?? after, after].every((notice) => fieldText(notice, 'created_by') === account) &&
    (!sender || isDeepStrictEqual(sender, { stringValue: account }))
  );
};

/** One person has seen the film once more. */
const countsOneView: Condition = (request) => {
  const views = ({ totalViews }: WireFields = {}) => (totalViews && 'integerValue' in totalViews ? Number(totalViews.integerValue) : 0);
  return onlyChanges('totalViews')(request) && request.before !== undefined && views(request.after) === views(request.before) + 1;
};

const anyone: Rule = { open: true };

/** Who may do what, by collection. What isn't here is refused. */
export const rules: Record<string, Rule> = {
  sys_apps: anyone,
  'settings/*/announcements': anyone,
  'settings/*/terms_conditions': anyone,
  settings: { open: true, write: takesNextNumber },

  visa: anyone,
  countries: anyone,
  countries_exemptions: anyone,
  passport_types: anyone,
  occupations: anyone,
  travel_purpose: anyone,
  health_symptoms: anyone,
  declaration_questions: anyone,
  airlines: anyone,
  port_of_entrys: anyone,
  cities: anyone,
  geo_provinces: anyone,
  geo_districts: anyone,
  geo_communes: anyone,
  geo_villages: anyone,
  homes: anyone,
  good_currency: anyone,
  good_units: anyone,

  temple: anyone,
  tutorials: anyone,
  police_stations: anyone,
  police_station_contacts: anyone,
  video: { open: true, openToWriters: true, write: countsOneView },

  users: { read: below },
  e_form_users: { read: below, write: below },
  'e_form_users/*/profiles': { read: below, write: below },
  cam_arrival_movement: { read: readsRecord, write: all(writesRecord, takesDeclaration), searches: declarationSearches },
  cam_visa_online_movement: {
    read: readsRecord,
    glimpse: { when: isChosen, tells: visaAndJourney },
    write: all(writesRecord, takesApplication),
    searches: applicationSearches,
  },
  invoice: { read: readsRecord, write: all(writesRecord, takesBill) },

  notifications: {
    read: isAddressee,
    write: all(toOfficers, isOwnNotice),
  },
  sessions: { write: ({ after }) => after !== undefined },
  contact_room_chat: { read: ownRoom },
  'contact_room_chat/*/contact_room_chat_messages': {
    read: ownRoom,
    write: (request) =>
      ownRoom(request) && [request.before ?? request.after, request.after].every((message) => fieldText(message, 'senderKey') === request.account),
  },
};
