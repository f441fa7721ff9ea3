// The forms in which travellers apply for a visa.
export { ApplyVisaContainer } from './ApplyVisaContainer';
