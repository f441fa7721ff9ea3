import type { Cloud } from '@/services/cloud';
import { getDeviceLog } from '@/services/deviceLog';
import { getServerTime } from '@/services/serverTime';
import type { Session } from '@/services/session/current';
import { uploadMultiFile } from '@/services/uploads';
import type { Edition } from '@/shared/domain/edition';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { askPaymentSide } from '../payments';
import type { Backend } from '../types';
import { cloudLists } from './lists';
import { drawNumber } from './numbers';
import { cloudRecords } from './records';
import { saveTo } from './save';
import { cloudSearches } from './searches';

/** The operator's cloud, which is all that the global edition needs. */
export function cloudBackend(cloud: Cloud, edition: Edition, session: Session): Backend {
  const { account } = session;
  const { auth, createId, doc, getIdToken: readToken, increment, serverTimestamp, setDoc, video_ref } = cloud;
  const getIdToken = async () => (auth.currentUser ? raceTimeOut(readToken(auth.currentUser, true)) : '');
  return {
    edition,
    account,
    createId,
    serverTimestamp,
    getServerTime,
    getDeviceLog,
    uploadMultiFile: (files) => uploadMultiFile(files, true, session),
    getApplicationNumber: () => drawNumber(cloud, session),
    save: saveTo(cloud, session),
    ...cloudRecords(cloud, account),
    ...cloudSearches(cloud, edition, account),
    ...cloudLists(cloud, edition),
    getIdToken,
    checkPayment: async (invoiceKey) => askPaymentSide(invoiceKey, await getIdToken()),
    increaseVisaOnlineView: (videoKey) => setDoc(doc(video_ref(), videoKey), { totalViews: increment(1) }, { merge: true }),
  };
}
