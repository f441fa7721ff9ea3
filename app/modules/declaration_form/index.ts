// The declaration of one traveller.
export { ApplyArrival } from './ApplyArrival';
export { followArrival } from './state/followArrival';
