import { type ComponentType, useDeferredValue, useEffect, useState } from 'react';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { ListState } from '@/shared/ui/lists/ListState';
import { FirstMoment } from '@/shared/ui/overlay/FirstMoment';
import { Drawn } from '@/shared/ui/screen/Drawn';
import { useIsOffline, useReconnected } from '@/shared/ui/screen/useIsOffline';
import { PlainScreen } from './shell/PlainScreen';

/** Features that were fetched before. Their screens open at once. */
const fetched = new Map<unknown, unknown>();

async function fetchFeature<Feature>(load: () => Promise<Feature>) {
  const feature = await load();
  fetched.set(load, feature);
  return feature;
}

/**
 * A screen of a feature that is fetched when the screen is first opened. React's own `lazy` isn't used, since it would delay whatever is drawn soon
 * after the first screen.
 */
export function featureScreen<Feature extends object>(load: () => Promise<Feature>, screenOf: (feature: Feature) => ComponentType, isLarge = false) {
  return function FeatureScreen() {
    // Draws the screen again when the language changes.
    useHookLanguage();
    const [feature, setFeature] = useState(() => fetched.get(load) as Feature | undefined);
    const [attempt, setAttempt] = useState(0);
    const [failed, setFailed] = useState(-1);
    useEffect(() => {
      if (!feature) fetchFeature(load).then(setFeature, () => setFailed(attempt));
    }, [feature, attempt]);

    const opened = feature && screenOf(feature);
    const drawn = useDeferredValue(opened, null);
    const Screen = isLarge ? drawn : opened;
    const missing = <MissingScreen onRetry={() => setAttempt(attempt + 1)} />;
    if (Screen) {
      return (
        <Drawn of={attempt} instead={missing}>
          <FirstMoment>
            <Screen />
          </FirstMoment>
        </Drawn>
      );
    }
    return failed === attempt ? missing : null;
  };
}

/** A feature screen that a slow phone needs long to draw: the screen opens first, and its content is drawn after that. */
export const largeScreen = <Feature extends object>(load: () => Promise<Feature>, screenOf: (feature: Feature) => ComponentType) =>
  featureScreen(load, screenOf, true);

function MissingScreen({ onRetry }: { onRetry: () => void }) {
  const isOffline = useIsOffline();
  useReconnected(onRetry);
  return (
    <PlainScreen>
      <ListState state={isOffline ? 'offline' : 'failed'} onRetry={onRetry} />
    </PlainScreen>
  );
}
