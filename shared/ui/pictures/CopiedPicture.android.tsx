import { Image as CachedImage, type ImageProps } from 'expo-image';
import { useEffect, useEffectEvent, useState } from 'react';
import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';

interface CopiedPictureProps extends Pick<ImageProps, 'contentFit' | 'onError'> {
  alt: string;
  source?: ImageProps['source'];
  style?: ImageProps['style'];
}

/** React Native would keep what it fetches by itself, also faces; this cache is emptied when the person leaves. */
async function fetchPicture(address: string): Promise<string> {
  await CachedImage.prefetch(address, 'disk');
  const path = await CachedImage.getCachePathAsync(address);
  if (!path) throw new Error('The picture could not be fetched');
  return `file://${path}`;
}

/**
 * A picture in a view that is copied: a marker of a map, or what is shared as a picture. Those of
 * `Picture` lie in the graphics memory, and Android ends an app that copies them.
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
      // No fading in: the copy could show a half transparent picture.
      fadeDuration={0}
      onError={({ nativeEvent }) => onError?.({ error: String(nativeEvent.error) })}
      style={style as StyleProp<ImageStyle>}
    />
  );
}
