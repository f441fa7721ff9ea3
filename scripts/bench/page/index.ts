// Fetches what the page imports later.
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

/** The account that a reloaded page finds again. */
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
  // What figures and journeys call in the page.
  // oxlint-disable-next-line no-var
  var tools: Tools;
}
export type Tools = typeof tools;

globalThis.tools = tools;
