// Visa applications: their records on the device and on the server, what can be done with one, and its approval card.
export { mapCopyHeaderVisaForm } from './copyApplication';
export { getDefaultPassportType } from './defaultPassportType';
export { useSubscribeSelectedInvoice, useSubscribeSelectedVisa, useSubscribeVisa, useSubscribeVisaInvoice } from './liveRecords';
export { useFetchVisaArrivalDetail, useSubscribeGroupProfiles, useSubscribeVisaDetails, useVisaList } from './localRecords';
export { onVisaCard } from './onVisaCard';
export { onDeleteVisaOnline, onVisaMenu } from './onVisaMenu';
export { VisaCardViewShot } from './VisaCardViewShot';
export type { VisaListFilter, VisaListing } from './visaQuery';
