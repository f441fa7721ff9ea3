/*
 * Shows a picture over its thumbnail and keeps two pieces of state: whether loading failed, and
 * the number of the attempt. A failure mounts Missing, which gives the reason and waits for the
 * connection; when that returns, the notice goes and the picture is requested again.
 */
import type { ImageProps } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Picture } from '@/shared/ui/pictures/Picture';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { TransformImageSameTokenNo } from '@/shared/ui/pictures/thumbnails';
import { useIsOffline, useReconnected } from '@/shared/ui/screen/useIsOffline';

interface WholePictureProps extends Pick<ImageProps, 'style'> {
  source: { uri: string } | number;
}

/** A picture in full size. Its thumbnail shows while the picture is loading, and when it can't be loaded. */
export function WholePicture({ source, style }: WholePictureProps) {
  // Serves as the key of Picture: going from 0 to 1 mounts a new one, which starts loading afresh.
  const [attempt, setAttempt] = useState(0);
  const [isMissing, setMissing] = useState(false);
  const beginAgain = () => {
    // Also unmounts Missing and its useReconnected hook until the next failure.
    setMissing(false);
    setAttempt(attempt + 1);
  };
  return (
    <View style={style}>
      <Picture
        key={attempt}
        alt=""
        source={source}
        placeholder={TransformImageSameTokenNo(source, 400) as ImageProps['placeholder']}
        placeholderContentFit="contain"
        contentFit="contain"
        onError={() => setMissing(true)}
        style={StyleSheet.absoluteFill}
      />
      {isMissing && <Missing onReconnected={beginAgain} />}
    </View>
  );
}

/** Says why the full picture doesn't show. */
function Missing({ onReconnected }: { onReconnected: () => void }) {
  const isOffline = useIsOffline();
  // Called here and not in WholePicture, so that a reconnection restarts only a picture that has
  // failed, not one that is shown or still loading.
  useReconnected(onReconnected);
  return (
    <View role="status" style={[StyleSheet.absoluteFill, styles.place]}>
      <Text style={styles.reason}>{strings(isOffline ? 'offlineFile' : 'fileNotLoaded')}</Text>
    </View>
  );
}

/**
 * The notice spans the whole picture, so it takes no touches and leaves them to what lies beneath.
 */
const styles = StyleSheet.create({
  // Keeps the text away from the picture's important parts.
  place: { alignItems: 'center', justifyContent: 'flex-end', padding: 32, pointerEvents: 'none' },
  reason: {
    maxWidth: 320,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: THEME.CARD_RADIUS,
    textAlign: 'center',
    color: THEME.WHITE,
    backgroundColor: THEME.VEIL,
  },
});
