/** Has the browser keep the application, so that it starts without a connection. Only an exported one has what that takes. */
export function keepForOfflineStart(): void {
  if (__DEV__ || !('serviceWorker' in navigator)) return;
  navigator.serviceWorker.register('/service-worker.js').catch((error: unknown) => console.warn('The application will not start without a connection:', error));
}
