import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { subscribeNetwork } from '@/platform/network';
import { strings } from '@/shared/i18n/catalogue';
import { Button } from '@/shared/ui/buttons/Button';
import { IMAGES } from '@/shared/ui/pictures/images';
import { useIsInFront } from '@/shared/ui/overlay/useIsInFront';
import { Picture, usePictureAtHand } from '@/shared/ui/pictures/Picture';
import { PopupCard } from '@/shared/ui/popups/PopupCard';
import type { PopupModalHandle } from '@/shared/ui/popups/PopupModal';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/** An interruption that is shorter than this isn't reported. */
const PATIENCE = 500;

const stay = () => {};

interface CheckConnectionModalProps {
  /** Without this function the person can only wait. */
  onGoBack?: () => void;
  /** Whether a touch outside the notice closes it. */
  cancelable?: boolean;
}

/**
 * Covers the screen while the device has no connection. The form below stays as it was. When several forms are open, only the one in front shows this
 * notice.
 */
export function CheckConnectionModal({ onGoBack, cancelable = true }: CheckConnectionModalProps) {
  const notice = useRef<PopupModalHandle>(null);
  const picture = usePictureAtHand(IMAGES.NO_CONNECTION);

  const isInFront = useIsInFront();
  useEffect(() => {
    if (!isInFront) return notice.current?.close();
    let waiting: ReturnType<typeof setTimeout> | undefined;
    const stop = subscribeNetwork(({ type, isConnected }) => {
      clearTimeout(waiting);
      if (type === 'unknown' || isConnected) notice.current?.close();
      else waiting = setTimeout(() => notice.current?.open(), PATIENCE);
    });
    return () => {
      clearTimeout(waiting);
      stop();
    };
  }, [isInFront]);

  return (
    <PopupCard
      ref={notice}
      notCancelable={!cancelable}
      onBackdropPress={cancelable ? undefined : (onGoBack ?? stay)}
      label={strings('checkConnectTitle')}
      maxWidth={380}
      style={styles.notice}
    >
      <Picture alt="" source={picture} contentFit="contain" style={styles.picture} />
      <Text weight="bold" accessibilityRole="header" style={styles.title}>
        {strings('checkConnectTitle')}
      </Text>
      <Text style={styles.text}>{strings('checkConnectSubTitle')}</Text>
      {onGoBack && <Button label={strings('GoBack')} onPress={onGoBack} style={styles.button} />}
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  notice: { padding: 24, gap: 12, alignItems: 'center' },
  picture: { width: 150, height: 130 },
  title: { fontSize: THEME.FONT_H5, textAlign: 'center' },
  text: { color: THEME.DARK_TEXT, textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: 8 },
});
