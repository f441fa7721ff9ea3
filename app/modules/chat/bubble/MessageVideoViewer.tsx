/*
 * Shows one film over the whole screen, covered by a spinner until the player reports that it has
 * loaded. Loading then hides the spinner and asks the player, through its ref, for full screen.
 * Leaving full screen, the close button, the overlay's back action and a failed load all end in
 * `onClose`, so the parent alone decides when the viewer goes away.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Video, type VideoHandle } from '@/platform/video';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { strings } from '@/shared/i18n/catalogue';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { Overlay } from '@/shared/ui/overlay/Overlay';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { Spinner } from '@/shared/ui/screen/Spinner';
import { STYLES } from '@/shared/ui/theme/styles';
import { tellNotLoaded } from '@/shared/ui/popups/tellNotLoaded';
import { THEME } from '@/shared/ui/theme/theme';
import { wholeAddress } from '@/shared/ui/pictures/thumbnails';

/** Opens a film in the system's player, or plays it here where there is no such player. */
export function MessageVideoViewer({ file, onClose }: { file: AttachmentFile; onClose: () => void }) {
  const video = useRef<VideoHandle>(null);
  const [isLoading, setLoading] = useState(true);
  // Full screen is requested only after loading. The ref is null while no player is mounted, hence
  // the optional call.
  const start = () => {
    setLoading(false);
    video.current?.enterFullscreen();
  };
  // Closes the viewer before asking for the notice, which isn't awaited, so closing doesn't depend
  // on it.
  const fail = () => {
    onClose();
    void tellNotLoaded();
  };
  return (
    <Overlay visible label={file.name || 'Video'} onBack={onClose}>
      <View style={styles.panel}>
        <Video
          ref={video}
          address={wholeAddress(file.downloadUrl)}
          isPaused={false}
          hasControls
          onLoad={start}
          onError={fail}
          onFullscreenExit={onClose}
          style={StyleSheet.absoluteFill}
        />
        {isLoading && <Spinner size="large" color={THEME.WHITE} />}
        <SafeArea edges="safeTop" style={styles.top}>
          <IconButton icon="close" label={strings('cancel')} color={THEME.WHITE} onPress={onClose} style={styles.close} />
        </SafeArea>
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  panel: { ...StyleSheet.absoluteFill, ...STYLES.center, backgroundColor: 'black' },
  top: { position: 'absolute', top: 0, right: 0, padding: 12 },
  close: { borderRadius: 22, backgroundColor: THEME.BLACK_AL },
});
