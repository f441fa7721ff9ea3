import { STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import type { PlainRecord } from '../documents/types';
import type { Call, Endpoint } from './call';

const active = { 'status.key': STATUS_OBJ.ACTIVE.key };

const tutorials =
  (kind: number): Endpoint =>
  (call) =>
    call.find('tutorials', { 'type.key': kind }, 'order');

/**
 * Raises the counter of the application numbers, and answers its new state. When two devices
 * begin a new month at the same time, only the first one starts the counter anew.
 */
function advanceCounter(call: Call): PlainRecord | null {
  const { payment_application_month_key: month, payment_application_number: number } = call.body;
  const isBegun = typeof number === 'number' && call.get('settings/general')?.payment_application_month_key === month;
  const change = isBegun ? { payment_application_number: { _methodName: 'increment', value: 1 } } : call.body;
  call.merge('settings', [['general', change]]);
  return call.get('settings/general');
}

/** Configuration, and reference records that clients read without a search; `lists.ts` has the lists that can be searched. */
export const referenceEndpoints: Record<string, Endpoint> = {
  'GET /setting/eform': (call) => call.get('settings/eform'),
  'GET /setting/general': (call) => call.get('settings/general'),
  'PUT /setting/update-general': advanceCounter,
  // The rest of the path leads to a list below the settings, such as "/eform/terms_conditions".
  'GET /setting/fetch-settings/': (call) => call.find(`settings/${call.tail.replace(/^\/+/, '')}`, {}, 'order'),

  'GET /home-page/tutorials': tutorials(1),
  'GET /home-page/video-tutorials': tutorials(3),

  'GET /eform/fetch-visa-type': (call) => call.find('visa', { ...active, isDelete: false }, 'order'),
  'GET /eform/fetch-declaration-question': (call) => call.find('declaration_questions', active, 'order'),
  'GET /eform/fetch-country-exemption': (call) =>
    call.find('countries_exemptions', { 'nationality.key': call.query.get('nationalityKey') ?? '', 'type.key': call.query.get('passportTypeKey') ?? '' }),
  'GET /eform/fetch-country-by-code': (call) => call.find('countries', { alpha_3_code: call.query.get('code') ?? '' }),
  'GET /eform/fetch-airline-by-code': (call) => first(call, 'airlines', { iata: call.query.get('iata') ?? '' }),
};

const first = (call: Call, collection: string, equal: PlainRecord) => call.find(collection, equal)[0] ?? null;
