/*
 * Assembles one `Backend` from parts that share the same cloud and session. The account is read
 * once, when the object is made, so a backend stays with the person it was made for, and another
 * session needs a new one.
 */
import type { Cloud } from '@/services/cloud';
import { getDeviceLog } from '@/services/deviceLog';
import { getServerTime } from '@/services/serverTime';
import type { Session } from '@/services/session/current';
import { uploadMultiFile } from '@/services/uploads';
import type { Edition } from '@/shared/domain/edition';
import type { Backend } from '../types';
import { cloudLists } from './lists';
import { drawNumber } from './numbers';
import { cloudRecords } from './records';
import { saveTo } from './save';

/** The global edition's `Backend`: it needs only the operator's cloud. */
export function cloudBackend(cloud: Cloud, edition: Edition, session: Session): Backend {
  const { account } = session;
  const { createId, serverTimestamp } = cloud;
  return {
    edition,
    account,
    createId,
    serverTimestamp,
    getServerTime,
    getDeviceLog,
    uploadMultiFile: (files) => uploadMultiFile(files, true, session),
    // The session is bound here, so callers pass only the application's key, or none for an
    // application not yet stored.
    getApplicationNumber: (applicationKey) => drawNumber(cloud, session, applicationKey),
    save: saveTo(cloud, session),
    ...cloudRecords(cloud, account),
    ...cloudLists(cloud, edition),
  };
}
