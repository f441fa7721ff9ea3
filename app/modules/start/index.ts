// Where the app begins, what a traveller can start, and where each begins. Small: it loads with the first screen.
export { ADD_MENU, type AddMenuItem } from './addMenu';
export { onCreateArrival } from './onCreateArrival';
export { canActiveAuth, openTabs } from './routing';
export { WelcomeContainer } from './WelcomeContainer';
