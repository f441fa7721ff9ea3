import type { ImageContentPositionObject } from 'expo-image';
import { type CSSProperties, useEffect, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { PictureProps } from './Picture';

/** Browsers draw pictures by themselves; what phones need for it would make the first script larger. */
export function Picture({ alt, source, placeholder, contentFit = 'cover', placeholderContentFit, contentPosition, onError, style }: PictureProps) {
  const address = addressOf(source);
  const [ended, setEnded] = useState<{ address: string; isMissing: boolean }>();
  const isMissing = ended?.address === address ? ended?.isMissing : undefined;
  return (
    <View style={[styles.box, style as ViewStyle]}>
      {!!placeholder && isMissing !== false && <Placeholder source={placeholder} fit={placeholderContentFit ?? contentFit} />}
      {!!address && !isMissing && (
        <img
          key={address}
          alt={alt}
          src={address}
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

/** Another picture, or a short text that draws as a blurred one. */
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

/** The app's own pictures have an address here, too. */
const addressOf = (source: unknown): string | undefined => (typeof source === 'string' ? source : (source as { uri?: string } | null | undefined)?.uri);

const positionOf = (position: PictureProps['contentPosition']): string | undefined =>
  typeof position === 'object' ? `50% ${(position as ImageContentPositionObject & { top?: string }).top}` : position;

/** Brings a picture that must be there when nothing can be fetched any more. */
export function usePictureAtHand(source: number): number {
  const address = addressOf(source);
  useEffect(() => {
    if (address) new Image().src = address;
  }, [address]);
  return source;
}

/** The browser keeps them only as it keeps everything of a page. */
export function forgetPictures(): void {}

const FILLED = { position: 'absolute', left: 0, top: 0, width: '100%', height: '100%' } as const;

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
