import type { Cloud } from '@/services/cloud';
import { arrivalApiService } from '@/services/rest/clients';
import { cloudBackend } from '../cloud/backend';
import { askPaymentSide } from '../payments';
import type { Backend } from '../types';
import { mainlandLists } from './lists';
import { getApplicationNumber, getMainlandTime } from './numbers';
import { mainlandRecords } from './records';
import { save } from './save';
import { uploadMultiImagesApi } from './uploads';

const getIdToken = async () => (await arrivalApiService.validateAndGetToken()) || '';

/** A service of the mainland's own, and the cloud for what that doesn't offer. */
export const mainlandBackend = (cloud: Cloud): Backend => ({
  ...cloudBackend(cloud, 'mainland'),
  getServerTime: getMainlandTime,
  uploadMultiFile: uploadMultiImagesApi,
  getApplicationNumber,
  save,
  ...mainlandRecords,
  ...mainlandLists,
  getIdToken,
  checkPayment: async (invoiceKey) => askPaymentSide(invoiceKey, await getIdToken()),
});
