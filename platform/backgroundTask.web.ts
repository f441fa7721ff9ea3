/** A page can't run work in the background. Browser tests start the work with this event. */
export const defineBackgroundTask = (work: () => Promise<void>): void => window.addEventListener('device:run-background-task', () => void work());

export const scheduleBackgroundTask = async (): Promise<void> => {};
