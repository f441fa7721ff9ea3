/*
 * Reports a constant "active" and drops each listener, so no change is ever told.
 */
import type { AppStatus } from './appState.types';

export type { AppStatus } from './appState.types';

export const readAppState = (): AppStatus => 'active';
export const subscribeAppState =
  (_listener: (status: AppStatus) => void): (() => void) =>
  () => {};
