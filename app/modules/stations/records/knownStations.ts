import { logFailure } from '@/platform/logFailure';
import { accessTo, type TableAccess } from '@/storage/DBLocal';
import type { Query } from '@/storage/query';
import { policeStationContacts } from '@/storage/tables/policeStationContacts';
import { policeStations, type PoliceStationRow } from '@/storage/tables/policeStations';

/** Stations and their officers that this device has stored from earlier answers. */
export const StationDAO = accessTo(policeStations);
export const OfficerDAO = accessTo(policeStationContacts);

export type StationQuery = Query<PoliceStationRow>;

export const knownOfKind = (categoryKey: number): StationQuery => ({
  where: [
    ['isDeleted', '!=', true],
    ['type_key', '=', categoryKey],
  ],
});

export const officersOf = (stationKey: string) =>
  ({
    where: [
      ['police_stations_key', '=', stationKey],
      ['isDeleted', '!=', true],
    ],
    orderBy: 'position_id',
  }) as const;

/**
 * Stores the server's answer. Rows in `known` are the device's earlier answer to the same question: those that the server no longer has are deleted.
 * If the device has no space left, nothing is stored, but the answer still shows on the screen.
 */
export async function remember<Row>(access: TableAccess<Row>, answer: readonly { key: string }[], known: readonly { key: string }[] = []): Promise<void> {
  const present = new Set(answer.map(({ key }) => key));
  try {
    await access.batch(answer);
    await access.merge(known.filter(({ key }) => !present.has(key)).map(({ key }) => ({ key, isDeleted: true })));
  } catch (error) {
    logFailure('Stations could not be kept', error);
  }
}
