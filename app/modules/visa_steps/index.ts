// The pages of forms on which travellers choose their visa, read back what they entered, and pay.
export { ApplicantHeaderCard } from './ApplicantHeaderCard';
export { ArrivalVisaStep } from './ArrivalVisaStep';
export { ChoiceCard } from './ChoiceCard';
export { describeVisa } from './describeVisa';
export { ChosenVisa, ReviewPart } from './ReviewPart';
export { useCurrentFees } from './useCurrentFees';
export { useTravellerOffers } from './useVisaOffers';
export type { VisaOffers } from './visaChoices';
export { VisaInformationStep } from './VisaInformationStep';
export { VisaOptionModal } from './VisaOptionModal';
export { VisaPaymentStep } from './VisaPaymentStep';
export { VisaReviewStep } from './VisaReviewStep';
export { hasApplication } from './visaReads';
