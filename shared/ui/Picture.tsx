import { Image, type ImageProps } from 'expo-image';

interface PictureProps extends ImageProps {
  /** What it tells those who can't see it; empty where the texts beside it say the same. */
  alt: string;
}

/** In a browser the package takes the text by its other name only. */
export const Picture = ({ alt, ...rest }: PictureProps) => <Image {...rest} accessibilityLabel={alt} />;
