// Web pages inside the application.
export { WebViewScreen } from './WebViewScreen';
export { usePageLoad } from './usePageLoad';
export { WebDisplayContainer } from './WebDisplayContainer';
