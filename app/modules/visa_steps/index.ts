// The pages of forms on which travellers choose their visa, read back what they entered, and pay.
export { ApplicantHeaderCard } from './ApplicantHeaderCard';
export { PaymentStep } from './PaymentStep';
export { ReviewStep } from './ReviewStep';
export { VisaInfoStep } from './VisaInfoStep';
export { VisaOptionModal } from './VisaOptionModal';
export { VisaStep } from './VisaStep';
