import type { ImageProps } from 'expo-image';
import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';

interface CopiedPictureProps extends Pick<ImageProps, 'contentFit' | 'onError'> {
  alt: string;
  source?: ImageProps['source'];
  style?: ImageProps['style'];
}

/**
 * A picture in a view that is copied: a marker of a map, or what is shared as a picture. Those of
 * `Picture` lie in the graphics memory, and Android ends an application that copies them.
 */
export const CopiedPicture = ({ alt, source, contentFit = 'cover', onError, style }: CopiedPictureProps) => (
  <Image
    alt={alt}
    source={source as ImageSourcePropType}
    resizeMode={contentFit === 'contain' ? 'contain' : 'cover'}
    // Half faded in it would be copied so.
    fadeDuration={0}
    onError={({ nativeEvent }) => onError?.({ error: String(nativeEvent.error) })}
    style={style as StyleProp<ImageStyle>}
  />
);
