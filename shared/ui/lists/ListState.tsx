import { strings } from '@/shared/i18n/catalogue';
import { Button } from '../buttons/Button';
import { EmptyScreen } from './EmptyScreen';
import { IMAGES } from '../pictures/images';
import { Skeleton } from './Skeleton';

export interface ListStateProps {
  /** Why the list has no items. Without a state, an empty list shows only its own empty component. */
  state?: 'loading' | 'failed' | 'offline' | 'ended' | 'ready';
  /** Called when the person tries again after a failure, or wants to sign in after the session has ended. */
  onRetry?: () => void;
}

const WORDS = {
  failed: { title: 'Somethingwentwrongpleasetryagain', button: 'Refresh' },
  offline: { title: 'checkConnectTitle', button: 'Refresh' },
  ended: { title: 'signInAgain', button: 'signIn' },
} as const;

/** Shown in place of the items that a list doesn't have. */
export function ListState({ state, onRetry }: ListStateProps) {
  if (!state) return null;
  if (state === 'loading') return <Skeleton />;
  if (state === 'ready') return <EmptyScreen noBackground />;
  const isOffline = state === 'offline';
  const { title, button } = WORDS[state];
  return (
    <EmptyScreen
      noBackground
      picture={isOffline ? IMAGES.NO_CONNECTION : undefined}
      title={strings(title)}
      description={isOffline ? strings('firstSyncWaiting') : undefined}
    >
      {onRetry && <Button kind="quiet" label={strings(button)} onPress={onRetry} style={{ marginTop: 8 }} />}
    </EmptyScreen>
  );
}

/** Chooses what an empty list shows: `own` when the list has loaded, and `ListState` before that. */
export function listEmptyComponent<Component>(own: Component, { state, onRetry }: ListStateProps) {
  const isLoaded = !state || state === 'ready';
  return isLoaded && own ? own : <ListState state={state} onRetry={onRetry} />;
}
