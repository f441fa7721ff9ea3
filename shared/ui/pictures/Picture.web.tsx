import type { ImageContentPositionObject } from 'expo-image';
import { type CSSProperties, useEffect, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { logFailure } from '@/platform/logFailure';
import type { PictureProps } from './Picture';

/** Draws a picture with the browser's own element, because the package for phones would make the first script larger. */
export function Picture({ alt, source, placeholder, contentFit = 'cover', placeholderContentFit, contentPosition, onError, style }: PictureProps) {
  const address = addressOf(source);
  const shown = useKept(address);
  const [ended, setEnded] = useState<{ address: string; isMissing: boolean }>();
  const isMissing = ended?.address === address ? ended?.isMissing : undefined;
  return (
    <View style={[styles.box, style as ViewStyle]}>
      {!!placeholder && isMissing !== false && <Placeholder source={placeholder} fit={placeholderContentFit ?? contentFit} />}
      {!!address && !!shown && !isMissing && (
        <img
          key={address}
          alt={alt}
          src={shown}
          loading="lazy"
          onLoad={() => setEnded({ address, isMissing: false })}
          onError={() => {
            setEnded({ address, isMissing: true });
            onError?.({ error: `There is no picture at ${address}` });
          }}
          style={{ ...FILLED, objectFit: contentFit, objectPosition: positionOf(contentPosition) }}
        />
      )}
    </View>
  );
}

/** Whether the picture is private: the file store gives such a picture only with a token. */
const isPrivate = (address: string | undefined): address is string => /\/o\/[^?]+\?(.*&)?token=/.test(address ?? '');

/**
 * The address of the stored copy of a private picture; undefined until the copy exists. If no copy can be
 * stored, the browser fetches the picture each time.
 */
function useKept(address: string | undefined): string | undefined {
  const [kept, setKept] = useState<{ address: string; shown: string }>();
  useEffect(() => {
    if (!isPrivate(address)) return undefined;
    let isGone = false;
    import('./keptPictures')
      .then(({ keptPicture }) => keptPicture(address))
      .catch(() => address)
      .then((shown) => !isGone && setKept({ address, shown }))
      .catch(() => {});
    return () => {
      isGone = true;
    };
  }, [address]);
  if (!isPrivate(address)) return address;
  return kept?.address === address ? kept.shown : undefined;
}

/** Shown until the picture has loaded: another picture, or a blurred one that is drawn from a short text. */
function Placeholder({ source, fit }: { source: PictureProps['placeholder']; fit: CSSProperties['objectFit'] }) {
  const hash = (source as { blurhash?: string }).blurhash;
  const [blurred, setBlurred] = useState<string>();
  useEffect(() => {
    if (!hash) return;
    import('blurhash').then(
      ({ decode }) => setBlurred(draw(decode(hash, SIZE, SIZE))),
      () => {},
    );
  }, [hash]);
  const address = hash ? blurred : addressOf(source);
  return address && <img alt="" src={address} style={{ ...FILLED, objectFit: fit }} />;
}

const SIZE = 32;

function draw(colours: Uint8ClampedArray): string {
  const canvas = document.createElement('canvas');
  canvas.width = SIZE;
  canvas.height = SIZE;
  canvas.getContext('2d')?.putImageData(new ImageData(new Uint8ClampedArray(colours), SIZE), 0, 0);
  return canvas.toDataURL();
}

/** In a browser, the app's own pictures have an address too. */
const addressOf = (source: unknown): string | undefined => (typeof source === 'string' ? source : (source as { uri?: string } | null | undefined)?.uri);

const positionOf = (position: PictureProps['contentPosition']): string | undefined =>
  typeof position === 'object' ? `50% ${(position as ImageContentPositionObject & { top?: string }).top}` : position;

/** Loads a picture now, so that it can be shown later without a connection. */
export function usePictureAtHand(source: number): number {
  const address = addressOf(source);
  useEffect(() => {
    if (address) new Image().src = address;
  }, [address]);
  return source;
}

/** Deletes the stored copies of private pictures, which may show passports and faces. */
export function forgetPictures(): void {
  import('./keptPictures').then(({ forgetKeptPictures }) => forgetKeptPictures()).catch((error: unknown) => logFailure('The pictures were not deleted', error));
}

const FILLED = { position: 'absolute', left: 0, top: 0, width: '100%', height: '100%' } as const;

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
