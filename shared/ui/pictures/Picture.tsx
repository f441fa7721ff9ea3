import { Image, type ImageProps, useImage } from 'expo-image';

export interface PictureProps extends Pick<
  ImageProps,
  'source' | 'placeholder' | 'contentFit' | 'placeholderContentFit' | 'contentPosition' | 'cachePolicy' | 'recyclingKey' | 'style'
> {
  /** Describes the picture for screen readers; empty when the texts beside it say the same. */
  alt: string;
  onError?: (error: { error: string }) => void;
}

export const Picture = (props: PictureProps) => <Image {...props} />;

/** Loads a picture now, so that it can be shown later without a connection. */
export const usePictureAtHand = (source: number) => useImage(source, { onError: () => {} }) ?? source;

/** Deletes the pictures in the caches, which may show passports and faces. */
export function forgetPictures(): void {
  void Image.clearMemoryCache();
  void Image.clearDiskCache();
}
