import { logFailure } from '@/platform/logFailure';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { pushToObject } from '@/shared/utilities/snapshots';
import { followCloud, openCloud } from '../cloud';
import { tarkelApiService } from '../rest/clients';
import { useAuthStore } from './store';
import type { Account } from './types';

let stop = () => {};

/** Keeps the record of the signed-in account up to date; at a counter this is an officer's account. The returned function ends this. */
export function subscribeAccount(uid: string | undefined): () => void {
  stop();
  if (!uid) return () => {};

  const { config, action } = useAuthStore.getState();
  const ended = followCloud(({ doc, eFormUserRef, onSnapshot, usersRef }) =>
    onSnapshot(
      doc(config?.is_counter ? usersRef() : eFormUserRef(), uid),
      (snapshot) => {
        // Without a connection the cloud's cache may be empty. Then the account that the device has stored stays.
        if (snapshot.metadata.fromCache && !snapshot.exists()) return;
        const held = useAuthStore.getState().user;
        // A guest of the mainland edition has no record in the cloud, so the account on the device stays.
        action.setUser(pushToObject<Account>(snapshot) ?? (held?.key === uid ? held : null));
      },
      (error) => logFailure('The account could not be followed', error),
    ),
  );
  stop = ended;
  return ended;
}

/** Stops following the account, whoever has started this. */
export const onUnsubscribeAccountRef = () => stop();

/** Reads an officer's record once. */
export async function fetchUser(uid: string): Promise<void> {
  const { doc, getDocFromServer, usersRef } = await openCloud();
  const officer = pushToObject<Account>(await raceTimeOut(getDocFromServer(doc(usersRef(), uid))));
  const { userCredential, action } = useAuthStore.getState();
  // Meanwhile the officer has signed out, or somebody else has signed in.
  if (userCredential?.uid !== uid) return;
  action.setUser(officer);
  if (officer) tarkelApiService.init(officer.tarkel_baseUrl, '', officer, userCredential);
}
