import { isDeepStrictEqual } from 'node:util';
import { fieldAt, fieldText } from './fieldPaths';
import { takesNextNumber } from './applicationNumbers';
import { onlyChanges } from './changes';
import { applicationSearches, declarationSearches, type VisibleFields, type Search, visaAndJourney } from './found';
import { isChosen, ownRoom, readsRecord, writesRecord } from './ownership';
import type { Condition } from './request';
import { takesApplication, takesBill, takesDeclaration } from './steps';
import type { WireFields } from './types';

export interface Rule {
  /** Everybody may read the records, even without signing in. */
  open?: true;
  /** People who haven't signed in may write as well, if `write` allows what they write. */
  openToWriters?: true;
  read?: Condition;
  write?: Condition;
  /** The fields that people may see although `read` refuses them the record. */
  glimpse?: { when: Condition; tells: VisibleFields };
  /** How people can find records that belong to others. */
  searches?: readonly Search[];
}

/** An account owns its own document, and everything below that document. */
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

/** The same setting as the application's. */
const officersAccount = process.env.EXPO_PUBLIC_OFFICERS_ACCOUNT ?? 'officers';

/** Travellers may send notices to the officers, and to nobody else. */
const toOfficers: Condition = ({ before, after }) => [before, after].every((notice) => !notice || addresseesOf(notice).join() === officersAccount);

/** A notice must belong to its writer, and may name nobody else as its sender. */
const isOwnNotice: Condition = ({ account, before, after }) => {
  const sender = fieldAt(after, ['notifyBy', 'key']);
  return (
    after !== undefined &&
    [before ?? after, after].every((notice) => fieldText(notice, 'created_by') === account) &&
    (!sender || isDeepStrictEqual(sender, { stringValue: account }))
  );
};

/** The write only counts that a film was seen once more. */
const countsOneView: Condition = (request) => {
  const views = ({ totalViews }: WireFields = {}) => (totalViews && 'integerValue' in totalViews ? Number(totalViews.integerValue) : 0);
  return onlyChanges('totalViews')(request) && request.before !== undefined && views(request.after) === views(request.before) + 1;
};

const anyone: Rule = { open: true };

/** Who may do what, by collection. Collections that aren't here are closed. */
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
