import { addExpirationListener, BackgroundTaskResult, registerTaskAsync } from 'expo-background-task';
import { defineTask } from 'expo-task-manager';
import { Platform } from 'react-native';

const NAME = 'background-work';

/**
 * Makes the system run the work from time to time, also when the app is closed. Call this function
 * while the entry file loads, because a start in the background loads nothing else.
 * `onTimeout` is called when the system's time for the work is over; only iOS tells this.
 */
export function defineBackgroundTask(work: () => Promise<void>, onTimeout: () => Promise<void>): void {
  defineTask(NAME, async () => {
    try {
      await work();
      return BackgroundTaskResult.Success;
    } catch {
      return BackgroundTaskResult.Failed;
    }
  });
  if (Platform.OS === 'ios') addExpirationListener(() => void onTimeout());
}

/** Starts the schedule unless it runs already. The system allows no interval shorter than 15 minutes. */
export const scheduleBackgroundTask = (): Promise<void> => registerTaskAsync(NAME, { minimumInterval: 15 });
