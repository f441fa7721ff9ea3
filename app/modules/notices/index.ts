// The officers' notices to a traveller: the tab that lists them, and new notices while the app is running.
export { NotificationContainer } from './NotificationContainer';
export { useInitialNotification } from './useInitialNotification';
export { useOpenedNotices } from './useOpenedNotices';
