import { type ComponentType, useEffect, useState } from 'react';
import { afterFirstScreen } from '@/services/firstScreen';

/** Browsers don't always know that a line was cut. */
const RETRY = 5_000;

/**
 * A part of the first screen that is fetched once the tabs are there, so that nobody waits
 * for it. Until then `Place` is drawn with the same properties. It has the part's size, so
 * that nothing below it jumps; the part draws it too as long as its records are on the way.
 *
 *     const WeatherCard = latePart(async () => (await import('./widgets')).WeatherCard, WeatherPlace);
 */
export function latePart<Props extends object>(fetchPart: () => Promise<ComponentType<Props>>, Place: ComponentType<Props> = () => null) {
  let fetched: ComponentType<Props> | undefined;

  return function LatePart(props: Props) {
    const [Part, setPart] = useState(() => fetched);
    useEffect(() => {
      let isShown = true;
      const bring = async () => {
        await afterFirstScreen();
        while (isShown && !fetched) {
          fetched = await fetchPart().catch(() => undefined);
          if (!fetched) await new Promise((resolve) => setTimeout(resolve, RETRY));
        }
        setPart(() => fetched);
      };
      if (!Part) void bring();
      return () => {
        isShown = false;
      };
    }, [Part]);

    return Part ? <Part {...props} /> : <Place {...props} />;
  };
}
