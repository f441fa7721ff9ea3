import { Image as CachedImage, type ImageProps } from 'expo-image';
import { useEffect, useEffectEvent, useState } from 'react';
import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';

interface CopiedPictureProps extends Pick<ImageProps, 'contentFit' | 'onError'> {
  alt: string;
  source?: ImageProps['source'];
  style?: ImageProps['style'];
}

/** Fetches a picture into the cache that is emptied at the sign-out. React Native's own cache would keep pictures of people. */
async function fetchPicture(address: string): Promise<string> {
  await CachedImage.prefetch(address, 'disk');
  const path = await CachedImage.getCachePathAsync(address);
  if (!path) throw new Error('The picture could not be fetched');
  return `file://${path}`;
}

/**
 * A picture in a view that the system copies: a marker on a map, or a view that is shared as a picture.
 * Pictures of `Picture` are in the graphics memory, and copying them crashes the app on Android.
 */
export function CopiedPicture({ alt, source, contentFit = 'cover', onError, style }: CopiedPictureProps) {
  const { uri: address } = source && typeof source === 'object' && 'uri' in source ? source : {};
  const isRemote = address?.startsWith('http');
  const [fetched, setFetched] = useState<{ address: string; uri: string }>();
  const fail = useEffectEvent((error: unknown) => onError?.({ error: String(error) }));

  useEffect(() => {
    if (!address || !isRemote) return undefined;
    let isOver = false;
    fetchPicture(address).then(
      (uri) => !isOver && setFetched({ address, uri }),
      (error: unknown) => !isOver && fail(error),
    );
    return () => {
      isOver = true;
    };
  }, [address, isRemote]);

  const shown = isRemote ? fetched?.address === address && fetched : source;
  return (
    <Image
      alt={alt}
      source={(shown || undefined) as ImageSourcePropType | undefined}
      resizeMode={contentFit === 'contain' ? 'contain' : 'cover'}
      // Without fading in, because otherwise the copy could show a half transparent picture.
      fadeDuration={0}
      onError={({ nativeEvent }) => onError?.({ error: String(nativeEvent.error) })}
      style={style as StyleProp<ImageStyle>}
    />
  );
}
