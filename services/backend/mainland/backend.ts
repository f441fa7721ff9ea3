import { arrivalApiService } from '@/services/rest/clients';
import { cloudBackend } from '../cloud/backend';
import { checkAnyVisaOnline, checkExistPerson } from '../cloud/searches';
import { askPaymentSide } from '../payments';
import type { Backend } from '../types';
import { mainlandLists } from './lists';
import { getApplicationNumber, getMainlandTime } from './numbers';
import { mainlandRecords } from './records';
import { save } from './save';
import { uploadMultiImagesApi } from './uploads';

const getIdToken = async () => (await arrivalApiService.validateAndGetToken()) || '';

/** The mainland edition's server: a service of its own, and the cloud for what that doesn't offer. */
export const mainlandBackend: Backend = {
  ...cloudBackend,
  getServerTime: getMainlandTime,
  uploadMultiFile: uploadMultiImagesApi,
  getApplicationNumber,
  save,
  ...mainlandRecords,
  ...mainlandLists,
  checkExistArrivalProfile: checkExistPerson,
  checkVisaOnline: checkAnyVisaOnline,
  getIdToken,
  checkPayment: async (invoiceKey) => askPaymentSide(invoiceKey, await getIdToken()),
};
