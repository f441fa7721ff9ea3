/*
 * Plays a film with a native player that lives apart from the view showing it. Events of the
 * player are passed on to the callbacks, while effects carry the props over to the player. The
 * effects depend on `player` too, so a newly created one gets the current settings.
 */
import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useImperativeHandle, useRef } from 'react';
import type { VideoProps } from './video.types';

export type { VideoHandle, VideoProps } from './video.types';

/** A film, shown completely inside its view. */
export function Video({
  ref,
  address,
  isPaused,
  isMuted = false,
  isLooping = false,
  isKept = false,
  hasControls = false,
  onLoad,
  onFirstFrame,
  onProgress,
  onError,
  onFullscreenExit,
  style,
}: VideoProps) {
  const view = useRef<VideoView>(null);
  const player = useVideoPlayer({ uri: address, useCaching: isKept }, (created) => {
    // In seconds, so `onProgress` is called about four times a second; at the player's default of
    // 0 no `timeUpdate` would come.
    created.timeUpdateEventInterval = 0.25;
  });
  useEventListener(player, 'sourceLoad', ({ duration }) => onLoad?.(duration));
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onError?.();
  });
  useEventListener(player, 'timeUpdate', ({ currentTime }) => onProgress?.(currentTime));

  useEffect(() => {
    Object.assign(player, { loop: isLooping, muted: isMuted });
  }, [player, isLooping, isMuted]);
  // Runs after the first drawing as well, so a film that isn't paused starts by itself.
  useEffect(() => {
    if (isPaused) player.pause();
    else player.play();
  }, [player, isPaused]);

  useImperativeHandle(ref, () => ({
    seek: (currentTime) => void Object.assign(player, { currentTime }),
    enterFullscreen: () => void view.current?.enterFullscreen(),
  }));

  return (
    <VideoView
      ref={view}
      player={player}
      nativeControls={hasControls}
      contentFit="contain"
      onFirstFrameRender={onFirstFrame}
      onFullscreenExit={onFullscreenExit}
      style={style}
    />
  );
}
