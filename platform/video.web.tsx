/*
 * Plays a film in a `<video>` element and steers it through effects, since muting, playing and
 * pausing are done on the element itself. If the browser refuses to play with sound, the film is
 * muted, started again and reported through `onSilenced`. The effect for muting must stay before
 * the one for playing, because effects run in this order and the first `play` depends on the
 * sound.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { VideoProps } from './video.types';

export type { VideoHandle, VideoProps } from './video.types';

/** On iPhones only films can fill the screen, and only with this function. */
interface FilmElement extends HTMLVideoElement {
  webkitEnterFullscreen?: () => void;
}

export function Video({
  ref,
  address,
  isPaused,
  isMuted = false,
  isLooping = false,
  hasControls = false,
  onLoad,
  onFirstFrame,
  onProgress,
  onError,
  onSilenced,
  onFullscreenExit,
  style,
}: VideoProps) {
  const video = useRef<FilmElement>(null);
  // Reads the latest `onSilenced` without being a dependency, so a new callback doesn't start the
  // film again.
  const tellSilenced = useEffectEvent(() => onSilenced?.());

  useEffect(() => {
    if (video.current) video.current.muted = isMuted;
  }, [isMuted]);
  useEffect(() => {
    const element = video.current;
    if (!element) return;
    if (isPaused) {
      element.pause();
      return;
    }
    // `play` also rejects when a pause or a new address interrupts it; only a refusal by the
    // browser leads to the silent attempt.
    element.play().catch((error: unknown) => {
      if (!(error instanceof DOMException) || error.name !== 'NotAllowedError') return;
      // Browsers play films only without sound until the person touches the page.
      element.muted = true;
      // The element stays muted until `isMuted` changes: after a parent has answered `onSilenced`
      // with true, a later false brings the sound back.
      element.play().then(tellSilenced, () => {});
    });
  }, [address, isPaused]);

  useImperativeHandle(ref, () => ({
    seek(seconds) {
      if (video.current) video.current.currentTime = seconds;
    },
    enterFullscreen() {
      if (video.current?.requestFullscreen) video.current.requestFullscreen().catch(() => {});
      else video.current?.webkitEnterFullscreen?.();
    },
  }));

  useEffect(() => {
    const element = video.current;
    const leave = () => {
      // `fullscreenchange` comes on entering too, when `fullscreenElement` is set; only leaving is
      // reported.
      if (!document.fullscreenElement) onFullscreenExit?.();
    };
    element?.addEventListener('fullscreenchange', leave);
    element?.addEventListener('webkitendfullscreen', leave);
    return () => {
      element?.removeEventListener('fullscreenchange', leave);
      element?.removeEventListener('webkitendfullscreen', leave);
    };
  }, [onFullscreenExit]);

  return (
    <View style={[styles.view, style]}>
      <video
        ref={video}
        src={address}
        loop={isLooping}
        controls={hasControls}
        playsInline
        preload="auto"
        onError={onError}
        onLoadedMetadata={({ currentTarget }) => onLoad?.(currentTarget.duration)}
        onLoadedData={onFirstFrame}
        onTimeUpdate={({ currentTarget }) => onProgress?.(currentTarget.currentTime)}
        style={FILLING}
      />
    </View>
  );
}

const styles = StyleSheet.create({ view: { overflow: 'hidden' } });
const FILLING = { position: 'absolute', width: '100%', height: '100%', objectFit: 'contain' } as const;
