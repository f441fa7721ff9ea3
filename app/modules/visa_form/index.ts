// The forms in which travellers apply for a visa, and the search for a visa that fits.
export { ApplyMemberVisaContainer } from './ApplyMemberVisaContainer';
export { ApplyGroupVisaContainer, ApplyVisaContainer } from './ApplyVisaContainer';
export { SearchVisaTypeContainer } from './search/SearchVisaTypeContainer';
