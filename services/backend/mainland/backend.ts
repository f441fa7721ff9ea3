/*
 * Assembles the mainland backend from two sources that share one session. The cloud's functions
 * form the base, and those of the service are laid over them.
 */
import type { Cloud } from '@/services/cloud';
import type { Session } from '@/services/session/current';
import { cloudBackend } from '../cloud/backend';
import type { Backend } from '../types';
import { serviceOf } from './serviceOf';
import { mainlandLists } from './lists';
import { drawMainlandNumber } from './numbers';
import { mainlandRecords } from './records';
import { saveTo } from './save';
import { uploadMultiImagesApi } from './uploads';

/** The mainland edition's `Backend`: its own service, and the cloud for what that service doesn't offer. */
export function mainlandBackend(cloud: Cloud, session: Session): Backend {
  const service = serviceOf(session);
  const inCloud = cloudBackend(cloud, 'mainland', session);
  // The order matters: later entries replace the cloud's functions of the same name. `save` still
  // receives the cloud's own `save`, which it calls for deleted profiles.
  return {
    ...inCloud,
    uploadMultiFile: uploadMultiImagesApi(service, session),
    getApplicationNumber: () => drawMainlandNumber(service),
    save: saveTo(service, inCloud.save),
    ...mainlandRecords(service),
    ...mainlandLists(service),
  };
}
