import type { TextKey } from '@/shared/i18n/texts/en';
import type { VisaListing } from '@/shared/routeParameters/visas';

interface VisaTab {
  /** The message key of the tab's label. */
  name: TextKey;
  listing_type: VisaListing;
}

const REVIEW: VisaTab = { name: 'Review', listing_type: 'REVIEW' };
const GRANTED: VisaTab = { name: 'Granted', listing_type: 'GRANTED' };
const REJECTED: VisaTab = { name: 'Rejected', listing_type: 'REJECTED' };

/** The tabs that sort applications by their status … */
export const VISA_TAB: readonly VisaTab[] = [
  { name: 'Drafts', listing_type: 'DRAFT' },
  REVIEW,
  { name: 'Payments', listing_type: 'PAYMENT' },
  GRANTED,
  REJECTED,
];

/** … the tabs to which the home screen leads … */
export const HOME_VISA_TAB: readonly VisaTab[] = [REVIEW, GRANTED, REJECTED];

/** … and the tabs that separate single travellers from groups. */
export const VISA_HOME_TAB: readonly VisaTab[] = [
  { name: 'Individual', listing_type: 'INDIVIDUAL' },
  { name: 'Group', listing_type: 'GROUP' },
];
