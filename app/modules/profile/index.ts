// The travellers' profiles: their form, the lists to choose from, and what is shown of one.
export { NewProfileContainer } from './form/NewProfileContainer';
export { SelectProfile } from './select/SelectProfile';
