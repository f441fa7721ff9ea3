/*
 * Opens and closes a station in the shared store and sets where directions lead. Opening one
 * starts two sources of officers side by side, the device's table and a live query, and the
 * server's answer wins whichever comes first. The function that ends the live query is kept in the
 * store, so that the next selection or the closing can call it.
 */
import { logFailure } from '@/platform/logFailure';
import { followServer } from '@/services/backend/askServer';
import type { Live } from '@/services/backend/types';
import type { OfficerContact, PoliceStation } from '@/shared/domain/records/places';
import type { GeoObj } from '@/shared/domain/records/references';
import type { Point } from '@/shared/utilities/distance';
import { orderBy } from '@/shared/utilities/lists';
import { pushToArray } from '@/shared/utilities/snapshots';
import { useMapStore } from './mapStore';
import { placeOf } from './places';
import { OfficerDAO, officersOf, remember } from './knownStations';

/** The officers of a station. Null means that there is no connection, since the cloud then answers with an empty list. */
const followOfficers = followServer({
  global:
    ({ matching, officerRef, onSnapshot, query }, stationKey: string): Live<OfficerContact[] | null> =>
    (listener, onError) =>
      onSnapshot(
        query(officerRef(), ...matching({ police_stations_key: stationKey })),
        (answer) => listener(answer.metadata.fromCache ? null : pushToArray<OfficerContact>(answer)),
        onError,
      ),
});

/** Shows a station and its officers: first those that the device knows, then the server's, which stay live while the station is open. */
export function onSelectMarker(station: PoliceStation | null | undefined): void {
  // Without a station the present selection stays; closing it is the task of `onDeselectMarker`.
  if (!station) return;
  const { action, unsubscribeOfficers } = useMapStore.getState();
  unsubscribeOfficers?.();
  useMapStore.setState({ selectedMarker: station, stationOfficers: [], loadingStationOfficers: true });

  let known: OfficerContact[] = [];
  let isAnswered = false;
  // Tells whether this call's station is still the open one, since answers can arrive after
  // somebody has chosen another.
  const isShown = () => useMapStore.getState().selectedMarker === station;
  void OfficerDAO.get(officersOf(station.key))
    .then((officers) => {
      // Kept even if it isn't shown, because `remember` needs it to find the officers that the
      // server no longer has.
      known = officers;
      // An empty table leaves the loading state on, since the server may still name officers.
      if (known.length && !isAnswered && isShown()) useMapStore.setState({ stationOfficers: known, loadingStationOfficers: false });
    })
    .catch((error: unknown) => logFailure('Known officers could not be read', error));

  const stop = followOfficers(station.key)(
    (officers) => {
      // Without a connection only the loading state ends. `isAnswered` stays false, so officers
      // from the device can still appear afterwards.
      if (!officers) return action.setLoadingStationOfficers(false);
      isAnswered = true;
      useMapStore.setState({ stationOfficers: orderBy(officers, 'position.id'), loadingStationOfficers: false });
      void remember(OfficerDAO, officers, known);
      known = officers;
    },
    (error) => {
      logFailure('The officers could not be followed', error);
      // An error for an earlier station must not end the loading state of the one now open.
      if (isShown()) action.setLoadingStationOfficers(false);
    },
  );
  action.setUnsubscribeOfficers(stop);
}

export function onDeselectMarker(): void {
  useMapStore.getState().unsubscribeOfficers?.();
  // Clearing `selectedMarker` also makes `isShown` false for a read of the table that is still
  // under way.
  useMapStore.setState({ selectedMarker: null, stationOfficers: [], unsubscribeOfficers: null, loadingStationOfficers: false });
}

const setSelectedDestinationStore = (destination: Point | null) => useMapStore.getState().action.setSelectedDestination(destination);
export const setSelectedProvinceStore = (province: GeoObj | null) => useMapStore.getState().action.setSelectedProvince(province);

/** Starts directions to the station that is open. */
export function onSelectDestination(): void {
  const station = useMapStore.getState().selectedMarker;
  // Gives null, and so no directions, if no station is open or if its record has no usable
  // position.
  setSelectedDestinationStore(station && placeOf(station));
}

export const onDeselectDestination = () => setSelectedDestinationStore(null);
