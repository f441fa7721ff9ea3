// Visa applications: their records on the device and on the server, what can be done with one, and its approval card.
export { mapCopyHeaderVisaForm } from './copyApplication';
export { useSubscribeSelectedInvoice, useSubscribeSelectedVisa, useSubscribeVisa, useSubscribeVisaArrival, useSubscribeVisaInvoice } from './liveRecords';
export {
  fetchVisaArrivalDetail,
  useFetchListVisaOnline,
  useFetchVisaArrivalDetail,
  useSubscribeGroupProfiles,
  useSubscribeVisaDetails,
  useSubscribeVisaOnline,
} from './localRecords';
export { onVisaCard } from './onVisaCard';
export { onDeleteVisaOnline, onVisaMenu } from './onVisaMenu';
export { fetchInvoice, getInvoice, getInvoiceById, getVisaOnlineHeader } from './serverRecords';
export { VisaCardViewShot } from './VisaCardViewShot';
export { VisaStatus } from './VisaStatus';
export { VisaRemarks, VisaTermsLink } from './VisaTerms';
export { HOME_VISA_TYPE, type VisaListFilter } from './visaQuery';
