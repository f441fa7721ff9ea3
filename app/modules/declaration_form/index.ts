// The declaration of one traveller.
export { ApplyArrival } from './ApplyArrival';
