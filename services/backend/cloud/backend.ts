import { auth, createId, doc, getIdToken as readToken, increment, serverTimestamp, setDoc, video_ref } from '@/services/references';
import { getServerTime } from '@/services/serverTime';
import { uploadMultiFile } from '@/services/uploads';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { getDeviceLog } from '../../deviceLog';
import { askPaymentSide } from '../payments';
import type { Backend } from '../types';
import { cloudLists } from './lists';
import { getApplicationNumber } from './numbers';
import { cloudRecords } from './records';
import { save } from './save';
import { cloudSearches } from './searches';

const getIdToken = async () => (auth.currentUser ? raceTimeOut(readToken(auth.currentUser, true)) : '');

/** The global edition's server: the operator's cloud. */
export const cloudBackend: Backend = {
  createId,
  serverTimestamp,
  getServerTime,
  getDeviceLog,
  uploadMultiFile,
  getApplicationNumber,
  save,
  ...cloudRecords,
  ...cloudSearches,
  ...cloudLists,
  getIdToken,
  checkPayment: async (invoiceKey) => askPaymentSide(invoiceKey, await getIdToken()),
  increaseVisaOnlineView: (videoKey) => setDoc(doc(video_ref(), videoKey), { totalViews: increment(1) }, { merge: true }),
};
