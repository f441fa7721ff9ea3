// Starting, signing in and out, and the account's menu.
export { WelcomeContainer } from './WelcomeContainer';
