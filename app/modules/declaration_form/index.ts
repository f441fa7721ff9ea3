// The declaration of one traveller.
export { ApplyArrival } from './ApplyArrival';
export { DirectionModal, type DirectionHandle } from './DirectionModal';
export { showHandedIn } from './showHandedIn';
