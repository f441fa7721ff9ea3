import { useEffect } from 'react';
import { logFailure } from '@/platform/logFailure';
import { AppStateService } from './appState';
import { type Cloud, followCloud } from './cloud';

const HANDLER = 'UpdateUserStatusKey';

/** Tells the officers that this account is there, until the function that it gives is called. */
function beThere(cloud: Cloud, uid: string): () => void {
  const { connectDatabase, databaseRef, databaseTimestamp, disconnectDatabase, onDisconnect, onValue, realtimeDatabase, updateValue } = cloud;
  const place = databaseRef(realtimeDatabase, `status/${uid}`);
  const logUntold = (error: unknown) => logFailure('The presence could not be told', error);
  const tell = (status: 'online' | 'away') => void updateValue(place, { status, timestamp: databaseTimestamp() }).catch(logUntold);

  const stopConnection = onValue(databaseRef(realtimeDatabase, '.info/connected'), (connected) => {
    if (!connected.val()) return;
    // The server itself writes this when the connection ends, in whatever way it does.
    onDisconnect(place).update({ status: 'offline', timestamp: databaseTimestamp() }).catch(logUntold);
    tell('online');
  });
  AppStateService.getInstance().addStateHandler(HANDLER, (state) => {
    if (state !== 'inactive') tell(state === 'active' ? 'online' : 'away');
  });

  return () => {
    AppStateService.getInstance().removeStateHandler(HANDLER);
    stopConnection();
    // Somebody who has signed out may not write there any more, so the server has to.
    disconnectDatabase(realtimeDatabase);
    connectDatabase(realtimeDatabase);
  };
}

let isRunning = false;

/** Keeps the presence of whoever is signed in, for the rest of the run. */
export function keepPresence(): void {
  if (isRunning) return;
  isRunning = true;
  let leave = () => {};
  followCloud((cloud) =>
    cloud.onAuthStateChanged(cloud.auth, (person) => {
      leave();
      leave = person ? beThere(cloud, person.uid) : () => {};
    }),
  );
}

/** For the first screen: from there on the officers see who is there. */
export function useUpdateUserStatus(isEnabled = true): void {
  useEffect(() => {
    if (isEnabled) keepPresence();
  }, [isEnabled]);
}
