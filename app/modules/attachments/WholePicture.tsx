import type { ImageProps } from 'expo-image';
import { Picture } from '@/shared/ui/Picture';
import { TransformImageSameTokenNo } from '@/shared/ui/thumbnails';

interface WholePictureProps extends Pick<ImageProps, 'style'> {
  source: { uri: string } | number;
}

/** All of a picture. Until it has come, and where it can't, the thumbnail stands there that was tapped. */
export const WholePicture = ({ source, style }: WholePictureProps) => (
  <Picture
    alt=""
    source={source}
    placeholder={TransformImageSameTokenNo(source, 400) as ImageProps['placeholder']}
    placeholderContentFit="contain"
    contentFit="contain"
    style={style}
  />
);
