import { useEffect, useState } from 'react';
import { afterFirstScreen } from '@/services/firstScreen';
import { useIsOffline } from '@/shared/ui/useIsOffline';

async function fetchParts() {
  await afterFirstScreen();
  const [{ HomeDeclarations }, { BackgroundSync }] = await Promise.all([import('@/app/modules/travel'), import('./BackgroundSync')]);
  return { HomeDeclarations, BackgroundSync };
}

/** What shows a traveller's own records, once it is here: it comes after the tabs, and what was cut off with the next connection. */
export function useOwnRecords() {
  const isOffline = useIsOffline();
  const [parts, setParts] = useState<Awaited<ReturnType<typeof fetchParts>>>();
  useEffect(() => void fetchParts().then(setParts, () => {}), [isOffline]);
  return parts;
}
