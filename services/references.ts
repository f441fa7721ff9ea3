/**
 * All collections of the operator's cloud that the app uses, and the cloud's operations.
 * Use this module only through `openCloud`: a direct import would load the large script
 * of the cloud when the app starts.
 */
import {
  arrayRemove,
  arrayUnion,
  auth,
  collection,
  type CollectionReference,
  deleteField,
  doc,
  type DocumentReference,
  firestore,
  increment,
  limit,
  orderBy,
  type Query,
  query,
  serverTimestamp as timeMarker,
  storage,
  writeBatch,
} from '@/platform/firebase';
import type { ServerTimeMarker } from '@/shared/domain/records/values';
import { SIZES } from '@/shared/domain/stations/stationKinds';
import { getEdition } from '@/shared/edition';
import { environment } from './environment';

export * from '@/platform/firebase';
export * as transactions from '@/platform/transactions';

const at = (path: string) => (): CollectionReference => collection(firestore, path);

export const cam_arrival_movement_ref = at('cam_arrival_movement');
export const cam_visa_online_movement_ref = at('cam_visa_online_movement');
export const invoiceRef = at('invoice');
export const notificationRef = at('notifications');

/** The accounts of travellers. Those of officers and counters are in `usersRef`. */
export const eFormUserRef = at('e_form_users');
export const usersRef = at('users');
export const profileRef = (uid: string): CollectionReference => collection(eFormUserRef(), uid, 'profiles');

/** Sign-ins to the web portal that a phone must confirm. */
export const sessionRef = at('sessions');

export const settingRef = at('settings');
/** The app's versions, and its pages in the app stores. */
export const systemConfigRef = (): DocumentReference => doc(firestore, 'sys_apps', getEdition() === 'global' ? environment.SYS_SETTING : 'e_arrival_counter');

export const chatRoomRef = at('contact_room_chat');
export const chatMessagesRef = (roomKey: string): CollectionReference => collection(chatRoomRef(), roomKey, 'contact_room_chat_messages');

export const countriesRef = at('countries');
export const countryExemptionRef = at('countries_exemptions');
export const visaRef = at('visa');
export const passportTypeRef = at('passport_types');
export const occupationsRef = at('occupations');
export const travelPurposeRef = at('travel_purpose');
export const healthSymptomsRef = at('health_symptoms');
export const declarationQuestionsRef = at('declaration_questions');
export const airLineRef = at('airlines');
export const portOfEntryRef = at('port_of_entrys');
export const citiesRef = at('cities');
export const homesRef = at('homes');
export const good_currency = at('good_currency');
export const good_unit = at('good_units');

export const provinceRef = at('geo_provinces');
export const districtRef = at('geo_districts');
export const communeRef = at('geo_communes');
export const villageRef = at('geo_villages');
/** The first page of provinces, for the map of police stations. */
export const geoProvinceRef = (): Query => query(provinceRef(), orderBy('geo_id'), limit(SIZES.DATA));

export const policeStationRef = at('police_stations');
export const officerRef = at('police_station_contacts');
export const templeRef = at('temple');
export const video_ref = at('video');
export const tutorialsRef = at('tutorials');

export const authRef = () => auth;
export const storageRef = () => storage;
export const batchRef = () => writeBatch(firestore);

/** Makes an id for a new document, without writing anything. */
export const createId = (): string => doc(collection(firestore, 'random')).id;

/** Makes field values that the server computes when it stores the record. */
export const fieldValue = () => ({ increment, arrayUnion, arrayRemove, deleteField });

export { increment as incrementRef };

/** A marker that the server replaces with the time at which it stores the record. The mainland's services expect the marker as plain data. */
export const serverTimestamp = (): ServerTimeMarker => (getEdition() === 'global' ? timeMarker() : { _methodName: 'serverTimestamp' });

/** The time `later` milliseconds after the given one; without a given time, the server's time. */
export const updatedAtTimeStamp = (milliseconds: number | null | undefined, later: number): Date | ServerTimeMarker =>
  milliseconds ? new Date(milliseconds + later) : serverTimestamp();
