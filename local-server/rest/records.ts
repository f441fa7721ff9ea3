import type { VisaMovement } from '@/shared/domain/records/visa';
import type { Call, Endpoint } from './call';

const declarations = 'cam_arrival_movement';
const applications = 'cam_visa_online_movement';

const mergeBatch =
  (collection: string): Endpoint =>
  (call) =>
    call.merge(collection, Object.entries(call.body));

/** The caller's applications with one of the given statuses. One row for each application is enough, because clients then fetch all its rows. */
function applicationsByStatus(call: Call) {
  const keys = Array.isArray(call.body.statusKeys) ? call.body.statusKeys : [];
  const rows = call.find(applications, { created_by: call.account, isHeader: false, isDeleted: false }) as VisaMovement[];
  const chosen = rows.filter(({ status }) => keys.includes(status?.key));
  return [...new Map(chosen.map((row) => [row.headerKey, row])).values()];
}

/** Travellers' own records. */
export const recordEndpoints: Record<string, Endpoint> = {
  'GET /eform/fetch-arrival-movement/': (call) => call.find(declarations, { headerKey: call.tail }),
  'GET /eform/fetch-visa-movement-by-header/': (call) => {
    // The key may also be a declaration's. Then the application of that declaration is meant.
    const rows = call.find(applications, { headerKey: call.tail, isDeleted: false });
    return rows.length > 0 ? rows : call.find(applications, { arrival_header_key: call.tail, isDeleted: false });
  },
  'GET /eform/get-visa-online-movement/': (call) => call.get(`${applications}/${call.tail}`),
  'POST /eform/get-visa-online-by-status': applicationsByStatus,
  'POST /eform/batch-set-arrival-movement': mergeBatch(declarations),
  'POST /eform/batch-set-visa-online-movement': mergeBatch(applications),

  'GET /eform/invoice/': (call) => call.get(`invoice/${call.tail}`),
  'POST /eform/set-invoice/': (call) => call.merge('invoice', [[call.tail, call.body]]),

  'GET /eform/profile/': (call) => call.get(`e_form_users/${call.account}/profiles/${call.tail}`),
  'POST /eform/create-user-profile': (call) => call.merge(`e_form_users/${call.account}/profiles`, [[String(call.body.key as string), call.body]]),

  'POST /auth/batch-set-notification': mergeBatch('notifications'),
};
