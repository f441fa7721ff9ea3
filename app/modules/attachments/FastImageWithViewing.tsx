import { type ComponentProps, lazy, Suspense, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { IconButton } from '@/shared/ui/IconButton';
import { Overlay } from '@/shared/ui/overlay/Overlay';
import { Picture } from '@/shared/ui/Picture';
import { PressableScale } from '@/shared/ui/PressableScale';
import { SafeArea } from '@/shared/ui/SafeArea';
import { THEME } from '@/shared/ui/theme';
import { wholeAddress } from '@/shared/ui/thumbnails';
import { TransformImageView } from '@/shared/ui/TransformImageView';
import type { ViewedPictureProps } from './ZoomedPicture';

const StillPicture = ({ source }: ViewedPictureProps) => <Picture alt="" source={source} contentFit="contain" style={StyleSheet.absoluteFill} />;

/** Gestures need a large library, which a browser may fail to fetch: the picture shows without it too. */
const ZoomedPicture = lazy(() => import('./ZoomedPicture').catch(() => ({ default: StillPicture })));

interface FastImageProps extends ComponentProps<typeof TransformImageView> {
  /** Says what the picture shows. */
  label?: string;
  /** Places the picture. */
  style?: StyleProp<ViewStyle>;
}

/** A picture that fills the screen when it is tapped. */
export function FastImageWithViewing({ source, label = strings('photos'), style, ...rest }: FastImageProps) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  const whole = typeof source === 'number' ? source : source?.uri ? { uri: wholeAddress(source.uri) } : undefined;
  return (
    <>
      <PressableScale accessibilityLabel={label} disabled={!whole} onPress={() => setOpen(true)} style={style}>
        <TransformImageView {...rest} source={source} style={styles.fill} />
      </PressableScale>
      {isOpen && whole && (
        <Overlay visible label={label} onBack={close}>
          <View style={styles.ground}>
            <Suspense fallback={<StillPicture source={whole} onClose={close} />}>
              <ZoomedPicture source={whole} onClose={close} />
            </Suspense>
            <SafeArea edges="safeTop" style={styles.top}>
              <IconButton icon="close" label={strings('cancel')} color={THEME.WHITE} onPress={close} style={styles.close} />
            </SafeArea>
          </View>
        </Overlay>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  ground: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
  top: { position: 'absolute', top: 0, right: 0, padding: 12 },
  close: { borderRadius: 22, backgroundColor: 'rgba(0,0,0,.5)' },
});
