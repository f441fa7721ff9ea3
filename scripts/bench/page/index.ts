// Contains the loader for late imports, so it must come first.
import 'expo';
import { openCloud } from '@/services/cloud';
import { CamArrivalMovementDAO } from '@/storage/DBLocal';
import { keepReserve, useRoomStore } from '@/storage/store';
import { belongTo } from '@/storage/sync/account';
import { download } from '@/storage/sync/download';
import { camArrivalMovement } from '@/storage/tables/camArrivalMovement';
import { firstRows } from './firstRows';
import { firstSync } from './firstSync';
import { heardOf, watchRecord } from './liveChange';

async function signIn(): Promise<string> {
  const { auth, signInAnonymously } = await openCloud();
  const { user } = await signInAnonymously(auth);
  await belongTo(user.uid);
  return user.uid;
}

/** The account that is still signed in after the page was reloaded. */
async function readAccount(): Promise<string | undefined> {
  const { auth } = await openCloud();
  await auth.authStateReady();
  return auth.currentUser?.uid;
}

const tools = {
  CamArrivalMovementDAO,
  signIn,
  readAccount,
  belongTo,
  keepReserve,
  useRoomStore,
  download: (uid: string) => download(camArrivalMovement, uid),
  firstRows,
  firstSync,
  heardOf,
  watchRecord,
};

declare global {
  // The functions that measurements and browser tests call in the page.
  // oxlint-disable-next-line no-var
  var tools: Tools;
}
export type Tools = typeof tools;

globalThis.tools = tools;
