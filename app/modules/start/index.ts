// How the app opens, and how a traveller begins a declaration or an application. This feature must stay small, since it loads with the first screen.
export { ADD_MENU, type AddMenuItem } from './addMenu';
export { onCreateArrival } from './onCreateArrival';
export { canActiveAuth, openTabs } from './routing';
export { WelcomeContainer } from './WelcomeContainer';
