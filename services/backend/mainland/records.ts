import { reasonOf } from '@/services/reasonOf';
import { API_ENDPOINT } from '@/services/rest/endpoints';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { Profile } from '@/shared/domain/records/traveller';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { newestApplication } from '../newestApplication';
import type { Backend } from '../types';
import type { Service } from './ask';

/** The service tells nothing by itself: it is asked again after so long. */
const PERIOD = 10_000;

export function mainlandRecords({ readByKey, post }: Service) {
  const getSelectedInvoice = (key: string) => readByKey<Invoice>(API_ENDPOINT.INVOICE, key);
  const fetchProfileByKey = (key: string) => readByKey<Profile>(API_ENDPOINT.EFORM_PROFILE_BY_KEY, key);
  /** The endpoint takes the key of an application as well as that of a declaration. */
  const readApplications = async (key: string) => (await readByKey<VisaMovement[]>(API_ENDPOINT.VISA_MOVEMENT_BY_HEADER, key)) ?? [];

  return {
    getArrivalsByHeaderKey: async (headerKey) => (await readByKey<ArrivalMovement[]>(API_ENDPOINT.ARRIVAL_MOVEMENT_BY_HEADER, headerKey)) ?? [],
    getVisaByHeaderKey: readApplications,
    getVisaByArrivalKey: async (arrivalHeaderKey) => newestApplication(await readApplications(arrivalHeaderKey)),
    getVisaByKey: (key) => readByKey<VisaMovement>(API_ENDPOINT.VISA_ONLINE_MOVEMENT_BY_KEY, key),
    getVisaOnline: async (statusKeys) => (await post<VisaMovement[]>(API_ENDPOINT.VISA_ONLINE_STATUS, { statusKeys })) ?? [],

    fetchProfileByKey,
    getGroupMemberProfiles: async (keys) => (await Promise.all(keys.map(fetchProfileByKey))).filter((profile) => profile !== null),

    getSelectedInvoice,
    // The service finds invoices by their own key only; a paid one stands on the application's rows.
    currentInvoice: async (_, invoiceKey) => (invoiceKey ? getSelectedInvoice(invoiceKey) : null),

    watchInvoice: ({ key }, listener) => {
      if (!key) return () => {};
      let timer: ReturnType<typeof setTimeout>;
      let isStopped = false;
      const ask = async () => {
        try {
          const invoice = await getSelectedInvoice(key);
          if (!isStopped) listener(invoice);
        } catch (error) {
          console.warn('The invoice could not be read:', reasonOf(error));
        }
        if (!isStopped) timer = setTimeout(() => void ask(), PERIOD);
      };
      void ask();
      return () => {
        isStopped = true;
        clearTimeout(timer);
      };
    },
  } satisfies Partial<Backend>;
}
