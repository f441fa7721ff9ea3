/** A page has no background; journeys run the work by sending the window this event. */
export const defineBackgroundTask = (work: () => Promise<void>): void => window.addEventListener('device:run-background-task', () => void work());

export const scheduleBackgroundTask = async (): Promise<void> => {};
