import { type ComponentType, useEffect, useState } from 'react';
import { fetchLater } from '@/services/firstScreen';
import { Drawn } from '@/shared/ui/screen/Drawn';

/**
 * A part of the first screen that is fetched once the tabs are there, so that nobody waits for it. Until then `Place` is drawn with the same
 * properties. `Place` has the part's size, so that nothing below jumps. The part itself also draws `Place` while its records are being read.
 *
 *     const WeatherCard = latePart(async () => (await import('./widgets')).WeatherCard, WeatherPlace);
 */
export function latePart<Props extends object>(fetchPart: () => Promise<ComponentType<Props>>, Place: ComponentType<Props> = () => null) {
  let fetched: ComponentType<Props> | undefined;
  let fetching: Promise<ComponentType<Props>> | undefined;

  return function LatePart(props: Props) {
    const [Part, setPart] = useState(() => fetched);
    useEffect(() => {
      if (Part) return;
      fetching ??= fetchLater(fetchPart);
      void fetching.then((part) => {
        fetched = part;
        setPart(() => part);
      });
    }, [Part]);

    if (!Part) return <Place {...props} />;
    return (
      <Drawn>
        <Part {...props} />
      </Drawn>
    );
  };
}
