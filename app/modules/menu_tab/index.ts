// The last of the main tabs, called "Menu" on the screen: settings, help, and the way in and out.
export { MoreContainer } from './MoreContainer';
