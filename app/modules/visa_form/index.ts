// The forms in which travellers apply for a visa, and the search for the one that fits.
export { ApplyMemberVisaContainer } from './ApplyMemberVisaContainer';
export { ApplyGroupVisaContainer, ApplyVisaContainer } from './ApplyVisaContainer';
export { SearchVisaTypeContainer } from './search/SearchVisaTypeContainer';
