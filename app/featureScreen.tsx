import { type ComponentType, lazy, useState } from 'react';

type Screens = Partial<Record<string, ComponentType>>;

/** The features that are here. Their screens open at once: a lazy one, even when it is there, leaves a blank for a moment. */
const fetched = new Map<unknown, Screens>();

async function fetchFeature<Feature extends Screens>(load: () => Promise<Feature>) {
  const feature = await load();
  fetched.set(load, feature);
  return feature;
}

/** Fetches a feature that is needed soon. One that can't be fetched now is asked for again by its screen. */
export const prepareFeature = (load: () => Promise<Screens>) => void fetchFeature(load).catch(() => {});

/** A screen of a feature that is fetched when it is first opened. */
export function featureScreen<Name extends string>(load: () => Promise<Record<Name, ComponentType>>, name: Name) {
  const Fetched = lazy<ComponentType>(async () => ({ default: (await fetchFeature(load))[name] }));
  return function FeatureScreen() {
    const [Screen] = useState<ComponentType>(() => fetched.get(load)?.[name] ?? Fetched);
    return <Screen />;
  };
}
