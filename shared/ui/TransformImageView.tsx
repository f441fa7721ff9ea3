import { type ImageErrorEventData, type ImageProps } from 'expo-image';
import { useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isBlurHash } from './blurHash';
import { CopiedPicture } from './CopiedPicture';
import { Picture } from './Picture';
import { pictureAddress } from './pictureStore';
import { type ImageSource, TransformImage, TransformImageSameTokenNo, wholeAddress } from './thumbnails';

interface TransformImageViewProps extends Omit<ImageProps, 'source' | 'style'> {
  source?: ImageSource | null;
  /** Edge length of the stored thumbnail: 200, 400, 680 or 1024. */
  size?: string | number;
  /** The box that clips the picture. */
  style?: StyleProp<ViewStyle>;
  blurHash?: string | null;
  /** It stands in a marker of a map, or in what is shared as a picture. */
  isCopied?: boolean;
  /** A change of it loads the picture afresh. */
  isForceResize?: unknown;
}

const PLACEHOLDER = 'U8PZ$Hxu00Rl00WB%LWB~Vj[%Lt64payxtaz';

/** A picture of the file store as a thumbnail; when that fails, the picture itself. */
export function TransformImageView({ source, size, isForceResize, ...rest }: TransformImageViewProps) {
  const address = typeof source === 'number' ? source : source?.uri;
  // A new picture begins anew; a new record with the same address doesn't.
  return <StoredPicture key={`${address} ${size} ${JSON.stringify(isForceResize)}`} source={source} size={size} {...rest} />;
}

function StoredPicture({ source, size, style, blurHash, isCopied = false, onError, ...rest }: TransformImageViewProps) {
  const [shown, setShown] = useState(() => TransformImageSameTokenNo(source, size));
  const errors = useRef(0);
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);

  const original = typeof source === 'number' || !source?.uri ? source : { uri: wholeAddress(source.uri) };
  const fallBack = async (error: ImageErrorEventData) => {
    onError?.(error);
    errors.current += 1;
    if (errors.current > 2) return;
    if (errors.current === 2 || typeof original !== 'object' || !original?.uri) {
      setShown(original);
      return;
    }
    const next = await TransformImage(original.uri, size, pictureAddress).then(
      (uri) => ({ uri }),
      () => original,
    );
    if (!isGone.current) setShown(next);
  };

  const isPicture = typeof shown === 'number' || !!shown?.uri;
  const Shown = isCopied ? CopiedPicture : Picture;
  return (
    <View style={[styles.box, style]}>
      {isPicture && (
        <Shown
          alt=""
          cachePolicy="memory-disk"
          placeholder={typeof shown === 'number' ? undefined : { blurhash: isBlurHash(blurHash) ? blurHash : PLACEHOLDER }}
          {...rest}
          source={shown as ImageProps['source']}
          onError={(error) => void fallBack(error)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
