import { useEffect } from 'react';
import { type AppStatus, subscribeAppState } from '@/platform/appState';

type StateHandler = (state: AppStatus) => void;

/** Calls named handlers when the app comes to the foreground or leaves it. */
export class AppStateService {
  private static instance?: AppStateService;
  private currentState: AppStatus = 'active';
  private readonly handlers = new Map<string, StateHandler>();

  static getInstance(): AppStateService {
    return (this.instance ??= new AppStateService());
  }

  handleAppStateChange(state: AppStatus): void {
    if (state === this.currentState) return;
    this.currentState = state;
    for (const handler of this.handlers.values()) handler(state);
  }

  /** Each name has one handler: adding another with the same name replaces it. */
  addStateHandler(name: string, handler: StateHandler): void {
    this.handlers.set(name, handler);
  }

  removeStateHandler(name: string): void {
    this.handlers.delete(name);
  }
}

/** Starts the service. Only the app's root component uses this hook. */
export function useAppStateService(): void {
  useEffect(() => {
    const service = AppStateService.getInstance();
    const stop = subscribeAppState((state) => service.handleAppStateChange(state));
    return () => {
      stop();
      service.handleAppStateChange('inactive');
    };
  }, []);
}
