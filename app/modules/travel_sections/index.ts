// The parts of a journey that several forms ask for.
export { AccommodationForm } from './AccommodationForm';
export { followTrip } from './followTrip';
export { OccupationRows } from './OccupationRows';
export { PurposeRows } from './PurposeRows';
export { SelectedGoodDeclaration, useGoodsEditor } from './SelectedGoodDeclaration';
export { TravelModeForm } from './TravelModeForm';
