import type { ArrivalMovementSet } from '@/shared/domain/declarations/arrivalBuild';
import { isMadeHere } from '@/shared/domain/saves/authorship';
import type { FormSave, SavedForm } from '@/shared/domain/saves/formSave';
import type { VisaRecordSet } from '@/shared/domain/applications/visaBuild';
import { findMember } from '@/shared/domain/groups/groupMembers';
import { CONTACT_ANSWERS, type TravellerDetail } from '@/shared/domain/records/traveller';
import { pickTruthy, withoutNulls } from '@/shared/utilities/fields';
import type { ServerTimeMarker, Stored, TimeValue } from '@/shared/domain/records/values';
import { VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { isPaidInForm } from '@/shared/domain/visas/visaOptionSets';
import { isHandedIn } from '@/shared/domain/visas/visaProgress';
import type { RecordWrite, SavedCollection } from '../backend/types';
import { officersNotice } from './officersNotice';
import { writeTo } from './storeRecords';

type Row = Stored<{ updated_at: TimeValue }> & { key: string };

/** Writes only the records that this save has built. Records that it has only read may have changed on the server. */
const made = (collection: SavedCollection, ...rows: readonly (Row | null | undefined)[]): RecordWrite[] =>
  rows.flatMap((row) => (row && isMadeHere(row) ? writeTo(collection)(row) : []));

const arrivals = 'cam_arrival_movement';
const visas = 'cam_visa_online_movement';

const removal = (collection: SavedCollection, key: string | null | undefined, updated_at: ServerTimeMarker): RecordWrite[] =>
  key ? [{ collection, record: { key, isDeleted: true, status: VISA_STATUS_OBJ.DELETED, updated_at } }] : [];

/**
 * Writes what was typed in a form into the travellers' profiles. All other answers may be older than the profile, and empty answers leave the
 * profile's values as they are.
 */
const profilePatches = (rows: readonly (TravellerDetail & Row)[], { edition, form, typed }: FormSave): RecordWrite[] =>
  rows.flatMap((row) => {
    if (edition === 'mainland' || !row.profile_key || !isMadeHere(row)) return [];
    const changed = form.members ? findMember(form.members, row)?.typed : typed;
    const fields = CONTACT_ANSWERS.filter((answer) => answer.some((field) => changed?.includes(field))).flat();
    const answers = withoutNulls(pickTruthy(row, ...fields));
    if (Object.keys(answers).length === 0) return [];
    return [writeTo('profiles')({ ...answers, key: row.profile_key, updated_at: row.updated_at })];
  });

/** Takes a visa out of its declaration. The traveller keeps the visa and can use it for another declaration. */
export const release = (key: string, updated_at: ServerTimeMarker): RecordWrite[] => [
  { collection: visas, record: { key, arrival_header_key: null, arrival_movement_key: null, updated_at } },
];

/** Marks the rows of members who have left a group as deleted. Applications that were already handed in stay. */
const removals = ({ removed }: Pick<SavedForm, 'removed'>, marker: ServerTimeMarker): RecordWrite[] =>
  removed.flatMap(({ visa_key, arrival_key, visaStatus }) => [
    ...(visa_key && isHandedIn({ status: visaStatus }) ? release(visa_key, marker) : removal(visas, visa_key, marker)),
    ...removal(arrivals, arrival_key, marker),
  ]);

/** All writes for one save of a declaration. */
export const arrivalWrites = (set: ArrivalMovementSet, marker: ServerTimeMarker, save: FormSave): RecordWrite[] => [
  ...made(arrivals, set.arrivalHeader),
  ...(set.memberDetails ?? []).flatMap(({ arrival_member, visa_member }) => [...made(arrivals, arrival_member), ...made(visas, visa_member)]),
  ...removals(set, marker),
  ...profilePatches(set.arrivalDetail ? [set.arrivalDetail] : (set.memberDetails ?? []).map(({ arrival_member }) => arrival_member), save),
  ...made(arrivals, set.arrivalDetail),
  ...made(visas, set.visaHeader, set.visaDetail, ...set.visaLinks),
  ...made('invoice', set.invoiceMovement, set.withdrawnBill),
];

/** All writes for one save of a visa application. */
export function visaWrites(set: VisaRecordSet, marker: ServerTimeMarker, save: FormSave): RecordWrite[] {
  const { visaHeader, memberDetails = [], visaDetail, invoiceMovement } = set;
  const isFree = isMadeHere(invoiceMovement) && visaDetail && isHandedIn(visaDetail) && !isPaidInForm(visaDetail);
  // Whoever was handed in meanwhile keeps their application, and the declaration that uses it.
  const removed = set.removed.filter(({ visaStatus: status }) => !isHandedIn({ status }));
  return [
    ...made(visas, visaHeader, ...memberDetails),
    ...made(arrivals, ...(set.declared ?? [])),
    ...removals({ removed }, marker),
    ...profilePatches(visaDetail ? [visaDetail] : memberDetails, save),
    ...made(visas, visaDetail),
    ...(isFree && invoiceMovement ? [writeTo('notifications')(officersNotice(visaDetail, invoiceMovement))] : []),
    ...made('invoice', invoiceMovement, set.withdrawnBill),
  ];
}
