// What the officers tell a traveller: the tab that lists it, and what comes while the app runs.
export { NotificationContainer } from './NotificationContainer';
export { useInitialNotification } from './useInitialNotification';
export { useOpenedNotices } from './useOpenedNotices';
