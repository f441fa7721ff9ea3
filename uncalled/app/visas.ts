import { ofDeclaration } from '@/app/modules/visa/localRecords';
import { getBackend } from '@/services/backend';
import type { VisaListing } from '@/shared/routeParameters/visas';
import { VisaOnlineMovementDAO } from '@/storage/DBLocal';

/** The present applications of a declaration, without following changes. */
export const fetchVisaArrivalDetail = (arrivalHeaderKey: string) => VisaOnlineMovementDAO.get(ofDeclaration(arrivalHeaderKey));

/** The header and the travellers of an application. */
export const getVisaOnlineHeader = async (headerKey: string) => (headerKey ? (await getBackend()).getVisaByHeaderKey(headerKey) : []);

/** A bill; null when there is no bill with this key. */
export const getInvoice = async (key: string) => (key ? (await getBackend()).getSelectedInvoice(key) : null);

export { getInvoice as fetchInvoice, getInvoice as getInvoiceById };

/** The list on the home screen. */
export const HOME_VISA_TYPE = { VISA_ONLINE_SECTION: 'VISA_ONLINE_SECTION' } as const satisfies Partial<Record<VisaListing, VisaListing>>;
