/*
 * Reads and watches React Native's app state; both ways pass through one mapping to the three
 * statuses.
 */
import { AppState } from 'react-native';
import type { AppStatus } from './appState.types';

export type { AppStatus } from './appState.types';

/**
 * Null and unlisted values, such as "unknown", count as "active".
 */
const statusOf = (state: string | null): AppStatus => (state === 'background' || state === 'inactive' ? state : 'active');

export const readAppState = (): AppStatus => statusOf(AppState.currentState);

export function subscribeAppState(listener: (status: AppStatus) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => listener(statusOf(state)));
  return () => subscription.remove();
}
