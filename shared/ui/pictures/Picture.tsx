import { Image, type ImageProps, useImage } from 'expo-image';

export interface PictureProps extends Pick<
  ImageProps,
  'source' | 'placeholder' | 'contentFit' | 'placeholderContentFit' | 'contentPosition' | 'cachePolicy' | 'recyclingKey' | 'style'
> {
  /** What it tells those who can't see it; empty where the texts beside it say the same. */
  alt: string;
  onError?: (error: { error: string }) => void;
}

export const Picture = (props: PictureProps) => <Image {...props} />;

/** Brings a picture that must be there when nothing can be fetched any more. */
export const usePictureAtHand = (source: number) => useImage(source, { onError: () => {} }) ?? source;

/** Passports and faces. */
export function forgetPictures(): void {
  void Image.clearMemoryCache();
  void Image.clearDiskCache();
}
