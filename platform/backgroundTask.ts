import { BackgroundTaskResult, registerTaskAsync } from 'expo-background-task';
import { defineTask } from 'expo-task-manager';

const NAME = 'background-work';

/**
 * The system runs the work from time to time, also when the application is closed.
 * Call it while the entry file loads: a start without a screen loads nothing else.
 */
export function defineBackgroundTask(work: () => Promise<void>): void {
  defineTask(NAME, async () => {
    try {
      await work();
      return BackgroundTaskResult.Success;
    } catch {
      return BackgroundTaskResult.Failed;
    }
  });
}

/** Begins the schedule, or leaves it running. The system allows no shorter interval than a quarter of an hour. */
export const scheduleBackgroundTask = (): Promise<void> => registerTaskAsync(NAME, { minimumInterval: 15 });
