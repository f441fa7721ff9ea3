// The last of the main tabs, called "Menu" on the screen: settings, help, and the button to sign in or out.
export { MoreContainer } from './MoreContainer';
