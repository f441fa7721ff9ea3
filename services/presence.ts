import { useEffect } from 'react';
import { logFailure } from '@/platform/logFailure';
import { AppStateService } from './appState';
import { type Cloud, followCloud } from './cloud';

const HANDLER = 'UpdateUserStatusKey';

/** Shows the officers that this account is online, until the returned function is called. */
function showPresence(cloud: Cloud, uid: string): () => void {
  const { connectDatabase, databaseRef, databaseTimestamp, disconnectDatabase, onDisconnect, onValue, realtimeDatabase, updateValue } = cloud;
  const place = databaseRef(realtimeDatabase, `status/${uid}`);
  const logUntold = (error: unknown) => logFailure('The presence could not be told', error);
  const tell = (status: 'online' | 'away') => void updateValue(place, { status, timestamp: databaseTimestamp() }).catch(logUntold);

  const stopConnection = onValue(databaseRef(realtimeDatabase, '.info/connected'), (connected) => {
    if (!connected.val()) return;
    // The server itself writes this status when the connection ends for any reason.
    onDisconnect(place).update({ status: 'offline', timestamp: databaseTimestamp() }).catch(logUntold);
    tell('online');
  });
  AppStateService.getInstance().addStateHandler(HANDLER, (state) => {
    if (state !== 'inactive') tell(state === 'active' ? 'online' : 'away');
  });

  return () => {
    AppStateService.getInstance().removeStateHandler(HANDLER);
    stopConnection();
    // Somebody who has signed out may no longer write the status. Ending the connection makes the server write it.
    disconnectDatabase(realtimeDatabase);
    connectDatabase(realtimeDatabase);
  };
}

let isRunning = false;

/** Shows the officers whether the signed-in person is online, until the app ends. */
export function keepPresence(): void {
  if (isRunning) return;
  isRunning = true;
  let leave = () => {};
  followCloud((cloud) =>
    cloud.onAuthStateChanged(cloud.auth, (person) => {
      leave();
      leave = person ? showPresence(cloud, person.uid) : () => {};
    }),
  );
}

/** Starts `keepPresence`. The first screen uses this hook. */
export function useUpdateUserStatus(isEnabled = true): void {
  useEffect(() => {
    if (isEnabled) keepPresence();
  }, [isEnabled]);
}
