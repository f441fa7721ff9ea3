// Web pages inside the application.
export { Browser } from './Browser';
export { WebDisplayContainer } from './WebDisplayContainer';
