// Common parts of the lists and pages for an account's records, both declarations and visa applications.
export { CardFace, CardLead } from './CardFace';
export { InvoiceCard } from './InvoiceCard';
export { ListingPage } from './ListingPage';
export { ListingTabs } from './ListingTabs';
export { NewestRecords } from './NewestRecords';
export { OtherPassportNote } from './OtherPassportNote';
export { RecordCard } from './RecordCard';
export { RecordList } from './RecordList';
export { RecordSection } from './RecordSection';
export { RecordsHeading } from './RecordsHeading';
export { useIsOutdated, useOutdated } from './useIsOutdated';
