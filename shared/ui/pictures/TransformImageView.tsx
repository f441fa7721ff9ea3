import { type ImageErrorEventData, type ImageProps } from 'expo-image';
import { useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isBlurHash } from './blurHash';
import { CopiedPicture } from './CopiedPicture';
import { Picture } from './Picture';
import { pictureAddress } from './pictureStore';
import { type ImageSource, TransformImage, TransformImageSameTokenNo, wholeAddress } from './thumbnails';
import { useReconnected } from '../screen/useIsOffline';

interface TransformImageViewProps extends Omit<ImageProps, 'source' | 'style'> {
  source?: ImageSource | null;
  /** The width and height of the stored thumbnail: 200, 400, 680 or 1024. */
  size?: string | number;
  /** The style of the box that cuts off the picture. */
  style?: StyleProp<ViewStyle>;
  blurHash?: string | null;
  /** One of the app's own pictures, which is shown while this one can't be loaded. */
  instead?: number;
  /** The picture is in a marker on a map, or in a view that is shared as a picture. */
  isCopied?: boolean;
  /** A new value makes the picture load again. */
  isForceResize?: unknown;
}

const PLACEHOLDER = 'U8PZ$Hxu00Rl00WB%LWB~Vj[%Lt64payxtaz';

const addressOf = (source?: ImageSource | null) => (typeof source === 'object' ? source?.uri : undefined);

/** Shows a picture from the file store: its thumbnail or, if this can't be loaded, the picture itself. */
export function TransformImageView({ source, size, isForceResize, ...rest }: TransformImageViewProps) {
  const address = typeof source === 'number' ? source : source?.uri;
  // A new record with the same address must not start a new download, so the key is made from the address.
  return <StoredPicture key={`${address} ${size} ${JSON.stringify(isForceResize)}`} source={source} size={size} {...rest} />;
}

function StoredPicture({ source, size, style, blurHash, instead, isCopied = false, onError, ...rest }: TransformImageViewProps) {
  const [shown, setShown] = useState(() => TransformImageSameTokenNo(source, size));
  const [isMissing, setMissing] = useState(false);
  const [attempt, setAttempt] = useState(0);
  const isStoreAsked = useRef(false);
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);

  const fallBack = async (error: ImageErrorEventData) => {
    onError?.(error);
    const address = addressOf(source);
    const original = address && wholeAddress(address);
    const stored = original && !isStoreAsked.current ? await TransformImage(original, size, pictureAddress).catch(() => original) : original;
    if (isGone.current) return;
    isStoreAsked.current = true;
    const next = [stored, original].find((other) => other && other !== addressOf(shown));
    if (next) setShown({ uri: next });
    else setMissing(true);
  };
  const beginAgain = () => {
    isStoreAsked.current = false;
    setShown(TransformImageSameTokenNo(source, size));
    setMissing(false);
    setAttempt(attempt + 1);
  };

  const isPicture = typeof shown === 'number' || !!shown?.uri;
  const Shown = isCopied ? CopiedPicture : Picture;
  return (
    <View style={[styles.box, style]}>
      {isMissing && <Reconnection onReconnected={beginAgain} />}
      {isPicture && (
        <Shown
          key={attempt}
          alt=""
          cachePolicy="memory-disk"
          placeholder={typeof shown === 'number' ? undefined : { blurhash: isBlurHash(blurHash) ? blurHash : PLACEHOLDER }}
          {...rest}
          source={isMissing && instead !== undefined ? instead : (shown as ImageProps['source'])}
          onError={(error) => void fallBack(error)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

/** Exists only while the picture is missing, and tries again when the connection returns. */
function Reconnection({ onReconnected }: { onReconnected: () => void }) {
  useReconnected(onReconnected);
  return null;
}

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
