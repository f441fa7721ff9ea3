// Web pages inside the application.
export { WebViewScreen } from './WebViewScreen';
export { WebDisplayContainer } from './WebDisplayContainer';
