import { logFailure } from '@/platform/logFailure';
import { accessTo, type TableAccess } from '@/storage/DBLocal';
import type { Query } from '@/storage/query';
import { policeStationContacts } from '@/storage/tables/policeStationContacts';
import { policeStations, type PoliceStationRow } from '@/storage/tables/policeStations';

/** What this device knows of stations and their officers from before. */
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
 * Keeps the server's answer. Of what was `known` as an answer to the same question, the rest is gone.
 * A device without room goes on without: the answer itself is on the screen.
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
