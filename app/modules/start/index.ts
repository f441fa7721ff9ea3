// What a traveller can start, and where each begins. Small: the tab bar's add button loads it with the first screen.
export { ADD_MENU, type AddMenuItem } from './addMenu';
export { onCreateArrival } from './onCreateArrival';
