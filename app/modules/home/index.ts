// The first tab, called "Home" on the screen.
export { HomeContainer } from './HomeContainer';
