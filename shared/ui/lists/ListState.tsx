import { strings } from '@/shared/i18n/catalogue';
import { Button } from '../buttons/Button';
import { EmptyScreen } from './EmptyScreen';
import { IMAGES } from '../pictures/images';
import { Skeleton } from './Skeleton';

export interface ListStateProps {
  /** How the list stands, as long as it has no items; without it an empty list shows nothing of its own. */
  state?: 'loading' | 'failed' | 'offline' | 'ended' | 'ready';
  /** Offers to try again after a failure, and to sign in when the session has ended. */
  onRetry?: () => void;
}

const WORDS = {
  failed: { title: 'Somethingwentwrongpleasetryagain', button: 'Refresh' },
  offline: { title: 'checkConnectTitle', button: 'Refresh' },
  ended: { title: 'signInAgain', button: 'signIn' },
} as const;

/** What a list shows in place of its items. */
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

/** `own` is shown when the list is loaded and empty; before that, the state of loading. */
export function listEmptyComponent<Component>(own: Component, { state, onRetry }: ListStateProps) {
  const isLoaded = !state || state === 'ready';
  return isLoaded && own ? own : <ListState state={state} onRetry={onRetry} />;
}
