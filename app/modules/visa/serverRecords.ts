import { getBackend } from '@/services/backend';

/** Records as the server has them now. A read rejects when the server refuses or doesn't answer. */

/** The header and the travellers of an application. */
export const getVisaOnlineHeader = async (headerKey: string) => (headerKey ? (await getBackend()).getVisaByHeaderKey(headerKey) : []);

/** A bill; null when there is none. */
export const getInvoice = async (key: string) => (key ? (await getBackend()).getSelectedInvoice(key) : null);

export { getInvoice as fetchInvoice, getInvoice as getInvoiceById };
