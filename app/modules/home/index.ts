// The first tab.
export { HomeContainer } from './HomeContainer';
