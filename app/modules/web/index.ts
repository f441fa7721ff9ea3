// Shows web pages inside the app.
export { WebViewScreen } from './WebViewScreen';
export { useTermsLink } from './useTermsLink';
export { usePageLoad } from './usePageLoad';
export { WebDisplayContainer } from './WebDisplayContainer';
