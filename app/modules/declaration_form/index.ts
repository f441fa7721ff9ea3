// The declaration of one traveller, and the sections of it that other declarations show too.
export { ApplyArrival } from './ApplyArrival';
export { CustomForm } from './customs/CustomForm';
export { ARRIVAL_PAGES } from './pages';
export { HealthForm } from './health/HealthForm';
export { EnterDepartForm } from './sections/EnterDepartForm';
export { TravelPeriodForm } from './sections/TravelPeriodForm';
export { followArrival } from './state/followArrival';
