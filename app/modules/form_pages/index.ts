// The pages of all forms: the visa, the traveller, the journey, health, customs, and the review at the end.
export { FORM_PAGES, withPages } from './formPages';
export { SelectedGoodDeclaration } from './customs/SelectedGoodDeclaration';
export { answeredQuestion, questionText, useFetchDeclarationQuestion } from './health/questions';
export { ApplicantHeaderCard } from './traveller/ApplicantHeaderCard';
export { OccupationRows } from './traveller/OccupationRows';
export { ChoiceCard } from './visa/ChoiceCard';
export { ChosenVisa, ReviewPart } from './visa/ReviewPart';
export { VisaInformationStep } from './visa/VisaInformationStep';
export { VisaReviewStep } from './visa/VisaReviewStep';
export { describeVisa } from './visa/describeVisa';
export { useCurrentVisas } from './visa/useCurrentVisas';
export { useTravellerOffers } from './visa/useVisaOffers';
export type { VisaOffers } from './visa/visaChoices';
export { askAgainForVisas } from './visa/appliedElsewhere';
export { hasVisa } from './visa/ownVisas';
export { offerOwnVisas } from './visa/counterExchange';
