// Visa applications: their records, their lists, and the page of a single application with its approval card.
export { useSubscribeSelectedInvoice, useSubscribeSelectedVisa, useSubscribeVisaArrival, useSubscribeVisaInvoice } from './liveRecords';
export { useFetchVisaArrivalDetail, useFirstEntry, useSubscribeGroupProfiles, useSubscribeVisaDetails, useSubscribeVisaOnline } from './localRecords';
export { counterText } from './counterText';
export { declareWith } from './declareWith';
export { CheckVisaContainer } from './check/CheckVisaContainer';
export { VisaFoundScreen } from './check/VisaFoundScreen';
export { DetailEVisaInformation } from './detail/DetailEVisaInformation';
export { MyGrantedVisaSection, MyVisaDraftsSection, MyVisaInReviewsSection } from './home/HomeVisaSections';
export { ListVisaOnlineContainer, VisaHomeTabContainer, VisaTabContainer } from './list/VisaTabContainer';
export { onVisaCard } from './onVisaCard';
export { useDraftOf, useOpening } from './opening';
export { useVisa } from './useVisa';
export { VisaCardViewShot } from './VisaCardViewShot';
export { VisaStatus } from './VisaStatus';
export { VisaRemarks, VisaTermsLink } from './VisaTerms';
export { useVisaTypeName } from './visaTypeNames';
export { useFetchVisaType } from './visaTypes';
