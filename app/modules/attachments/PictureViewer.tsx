/*
 * Holds the index of the picture on screen and shows that picture in an overlay, still at first
 * and zoomable once the lazily loaded module has arrived. Arrows and sideways swipes both go
 * through `turn`, which stops at either end of the list. The close button, the overlay's back
 * action and a vertical swipe call `onClose`; the parent then has to unmount the viewer.
 */
import { lazy, Suspense, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GlyphName } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { Overlay } from '@/shared/ui/overlay/Overlay';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { THEME } from '@/shared/ui/theme/theme';
import { WholePicture } from './WholePicture';
import type { ViewedPictureProps } from './ZoomedPicture';

/**
 * Stands in twice: while the zooming module loads, and for good after its import has failed. It
 * ignores `onClose` and `onTurn`, so swipes do nothing while it shows and the buttons have to
 * serve.
 */
const StillPicture = ({ source }: ViewedPictureProps) => <WholePicture source={source} style={StyleSheet.absoluteFill} />;

/** Zooming needs a large library. When a browser can't fetch the library, the picture still shows, without zooming. */
const ZoomedPicture = lazy(() => import('./ZoomedPicture').catch(() => ({ default: StillPicture })));

interface PictureViewerProps {
  /** What the picture shows. */
  label: string;
  sources: readonly ViewedPictureProps['source'][];
  /** The index of the picture that shows first. */
  start?: number;
  onClose: () => void;
}

/** Pictures that fill the screen, one at a time. */
export function PictureViewer({ label, sources, start = 0, onClose }: PictureViewerProps) {
  // `start` counts only when the viewer mounts; a later change of it doesn't turn the picture.
  const [index, setIndex] = useState(start);
  const source = sources[index];
  const turn = (step: number) => {
    // Beyond either end the lookup gives undefined and the index stays: with three pictures, a
    // step of 1 from index 2 finds no sources[3].
    if (sources[index + step]) setIndex(index + step);
  };
  const arrow = (icon: GlyphName, name: string, step: number, side: object) =>
    sources[index + step] !== undefined && (
      <IconButton icon={icon} label={name} color={THEME.WHITE} onPress={() => turn(step)} style={[styles.button, styles.arrow, side]} />
    );
  // The index is also the key of the zoomed picture, so turning mounts a fresh one, and neither
  // zoom nor a failed load carries over.
  return (
    <Overlay visible label={label} onBack={onClose}>
      <View style={styles.ground}>
        {source !== undefined && (
          <Suspense fallback={<StillPicture source={source} onClose={onClose} />}>
            <ZoomedPicture key={index} source={source} onClose={onClose} onTurn={turn} />
          </Suspense>
        )}
        {arrow('chevron-back', strings('previous'), -1, styles.left)}
        {arrow('chevron-forward', strings('next'), 1, styles.right)}
        <SafeArea edges="safeTop" style={styles.top}>
          <IconButton icon="close" label={strings('cancel')} color={THEME.WHITE} onPress={onClose} style={styles.button} />
        </SafeArea>
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
  top: { position: 'absolute', top: 0, right: 0, padding: 12 },
  button: { borderRadius: 22, backgroundColor: 'rgba(0,0,0,.5)' },
  arrow: { position: 'absolute', top: '50%', marginTop: -22 },
  left: { left: 12 },
  right: { right: 12 },
});
