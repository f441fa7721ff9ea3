import { toFields } from '@/local-server/documents/plain';
import { useAuthStore } from '@/services/session/store';
import type { AppConfig } from '@/services/session/types';
import { today } from '@/services/today';
import { groupState } from '@/shared/domain/groups/groupState';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Movement } from '@/shared/domain/records/movement';
import { isOneOf, type Status, STATUS_OBJ_V2, VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { isIssuedAtCounter } from '@/shared/domain/visas/counterVisa';
import { PAYMENT_OPTIONS, PAYMENT_OPTIONS_ARRAY } from '@/shared/domain/visas/paymentOptions';
import { hasSeveralEntries } from '@/shared/domain/visas/stayLimits';
import { isDraft, isInReview } from '@/shared/domain/visas/visaProgress';
import { daysBetween, numberToDate } from '@/shared/utilities/dates';
import { keysOf } from '@/shared/utilities/fields';
import { type Act, type Acts, COLLECTIONS, declarationOf, DONE, type Household, passDays, rowsOf, type Traveller, TRAVELLERS } from './household';
import { isOver } from './validity';

/** What the operator, the officers and the servers do meanwhile. */

const decide =
  (who: Traveller, { key: status }: Status): Act =>
  async (household) => {
    const rows = rowsOf(household, household.records.applications, who).filter(isInReview);
    // What is paid for at the counter is decided there, when the traveller has landed.
    const row = rows.find((other) => !isIssuedAtCounter(other)) ?? rows[0];
    if (!row) return false;
    return (await household.server.ask('POST', '/local/operator', { body: { application: row.key, status } })).status === 200 && DONE;
  };

/** Writes fields of a record as the operator, whom no rules bind. */
async function writeAsOperator({ server }: Household, path: string, fields: Record<string, unknown>): Promise<boolean> {
  const place = `/v1/projects/demo-orvanta/databases/(default)/documents/${path}?updateMask.fieldPaths=${Object.keys(fields).join()}`;
  return (await server.ask('PATCH', place, { token: 'owner', body: { fields: toFields(fields) } })).status === 200;
}

/** The operator's server marks the records that it has taken over, once their header was handed in. From then on it follows only these records. */
const takeOver =
  (kind: 'declarations' | 'applications'): Act =>
  async (household) => {
    const all: readonly Movement[] = household.records[kind];
    const isTaken = (row: Movement) => !isDraft(row) && !isDraft(all.find(({ key }) => key === row.headerKey));
    const rows = all.filter((row) => isTaken(row) && !row.isDeleted && !row.post_key);
    for (const { key } of rows) await writeAsOperator(household, `${COLLECTIONS[kind]}/${key}`, { post_key: `posted ${key}` });
    return rows.length > 0 && DONE;
  };

/** Marks a traveller's declaration at the border. Its header follows its travellers. */
async function markArrived(household: Household, row: ArrivalMovement): Promise<void> {
  const others = household.records.declarations.filter((other) => other.headerKey === row.headerKey && !other.isHeader && !other.isDeleted);
  const status = groupState(others.map((other) => (other === row ? STATUS_OBJ_V2.ARRIVED : other.status)));
  await writeAsOperator(household, `${COLLECTIONS.declarations}/${row.key}`, { status: STATUS_OBJ_V2.ARRIVED });
  await writeAsOperator(household, `${COLLECTIONS.declarations}/${row.headerKey}`, { status });
}

/** The officers at the border let a traveller in. */
const letIn =
  (who: Traveller): Act =>
  async (household) => {
    const row = declarationOf(household, who);
    if (!row || !isOneOf(row.status, STATUS_OBJ_V2.ACTIVE) || isOver(row)) return false;
    // The plane lands on the day that was declared.
    await passDays(household, Math.max(0, daysBetween(today(), numberToDate(row.dateArrivalKey)!)));
    // A corrected declaration may stand beside the one that the server had taken over. They are for one arrival.
    const isOfOneEntry = (other: ArrivalMovement) => Boolean(row.visa_key) && other.visa_key === row.visa_key && !hasSeveralEntries(row.visaType);
    const sameArrival = rowsOf(household, household.records.declarations, who).filter((other) => other === row || isOfOneEntry(other));
    for (const each of sameArrival) await markArrived(household, each);
    return DONE;
  };

/** Only the officers change applications that they have received. */
export const OFFICERS_ACTS: Acts = Object.assign(
  {
    'the server takes over the applications': [3, takeOver('applications')],
    'the server takes over the declarations': [3, takeOver('declarations')],
  },
  ...TRAVELLERS.map((who): Acts => ({
    [`the officers grant ${who}`]: [3, decide(who, VISA_STATUS_OBJ.GRANTED)],
    [`the officers refuse ${who}`]: [2, decide(who, VISA_STATUS_OBJ.REJECTED)],
    [`the officers let ${who} in`]: [1, letIn(who)],
  })),
) as Acts;

export const isByOfficers = (name: string): boolean => name in OFFICERS_ACTS;

const setPrice =
  (fee_usd: number): Act =>
  async (household) =>
    (await writeAsOperator(household, 'visa/T', { fee_usd })) && DONE;

/** Settings that the operator changes while people fill in their forms. */
const SETTINGS: Record<string, AppConfig> = {
  'asking for the details of stay permits': { disable_stay_permit_requirement: true },
  'asking for the details of e-Visas': { disable_e_visa_requirement: true },
  'visas online': { disable_visa_online: true },
  'payments by card': { hide_payment_options: [PAYMENT_OPTIONS.CARD.key] },
  'all payments online': { hide_payment_options: PAYMENT_OPTIONS_ARRAY.map(({ key }) => key) },
  'the processing charge': { disable_transaction_fee: true },
};

/** Configures the app anew. A setting that is changed already goes back to what it was. */
const switchSetting =
  (change: AppConfig): Act =>
  async () => {
    const { action, config } = useAuthStore.getState();
    const isChanged = keysOf(change).some((name) => config?.[name]);
    action.setConfig({ ...config, ...(isChanged ? Object.fromEntries(keysOf(change).map((name) => [name, undefined])) : change) });
    return DONE;
  };

export const OPERATORS_ACTS: Acts = {
  'visa T costs 30': [0.3, setPrice(30)],
  'visa T costs 40': [0.3, setPrice(40)],
  'visa T costs nothing': [0.3, setPrice(0)],
  ...Object.fromEntries(Object.entries(SETTINGS).map(([what, change]) => [`the operator stops or resumes ${what}`, [0.3, switchSetting(change)]])),
};
