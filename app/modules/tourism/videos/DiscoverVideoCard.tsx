/*
 * Stacks the layers of one page from back to front: film, cover picture, shading, a pressable
 * surface, and a foot with buttons, words and progress bar. The props decide whether the film may
 * play, while the card itself keeps only the pause by touch, the loading state and the number of
 * attempts. The player answers through callbacks: its first frame hides the cover, an error brings
 * up the notice, and duration and position go straight to the progress bar's handle, so that the
 * card isn't rendered again for each report.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { logFailure } from '@/platform/logFailure';
import { Video as Film, type VideoHandle } from '@/platform/video';
import { useEdition } from '@/shared/edition';
import { strings, withColon } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { IMAGES } from '@/shared/ui/pictures/images';
import { moving, MovingView } from '@/shared/ui/motion/moving';
import { Spinner } from '@/shared/ui/screen/Spinner';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { wholeAddress } from '@/shared/ui/pictures/thumbnails';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';
import { useIsOffline, useReconnected } from '@/shared/ui/screen/useIsOffline';
import { VideoControls } from './VideoControls';
import { VideoProgressBar, type VideoProgressHandle } from './VideoProgressBar';
import { increaseVisaOnlineView, type Video } from './videoRecords';

interface DiscoverVideoCardProps {
  item: Video;
  /** Whether this is the film in view. It then plays from its beginning. */
  isPlaying: boolean;
  isSeen: boolean;
  isMuted: boolean;
  /**
   * Gets the wanted new value, not the present one. VideoPager also remembers this choice on the
   * device, whereas onSilenced only mutes the films for now.
   */
  onMute: (isMuted: boolean) => void;
  /** Called when the browser doesn't allow sound yet. */
  onSilenced: () => void;
  /** The height of the bar that covers the foot of the film. */
  foot: number;
}

/** A film with its controls. A touch pauses the film, and another touch continues it. */
export function DiscoverVideoCard({ item, isPlaying, isSeen, isMuted, onMute, onSilenced, foot }: DiscoverVideoCardProps) {
  const { key, video, auther, category, name } = item;
  // Stays null while the film has no address, since no player is mounted then; calls through it
  // must allow for that.
  const film = useRef<VideoHandle>(null);
  const progress = useRef<VideoProgressHandle>(null);
  const [isHeld, setHeld] = useState(false);
  // Stays 'loading' until the first frame is drawn, not just until the duration is known, so the
  // cover hides the black background in between. An error can follow either of the other states
  // and brings the cover back.
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  // Serves as the key of the player. Raising it, say from 0 to 1, makes React drop the failed
  // player and mount a new one, which loads the address from the start.
  const [attempt, setAttempt] = useState(0);
  const isOffline = useIsOffline();
  const edition = useEdition();

  useEffect(() => {
    // A failed count is only logged and doesn't disturb the film. The effect depends on the key
    // alone, so pausing, muting or a new attempt to load doesn't count again.
    if (key) increaseVisaOnlineView(key).catch((error: unknown) => logFailure('The view was not counted', error));
  }, [key]);

  // When the person returns to a film, it plays from its beginning, even if they had paused it.
  const [wasPlaying, setWasPlaying] = useState(isPlaying);
  // Setting state while rendering makes React start this render again before it draws anything, so
  // the old pause is never seen on return. The comparison must stay: without it, each render would
  // cause another one.
  if (wasPlaying !== isPlaying) {
    setWasPlaying(isPlaying);
    setHeld(false);
  }
  // Rewinds when the film is left rather than when it is entered, so it already stands at its
  // first picture when the person swipes back.
  useEffect(() => {
    if (!isPlaying) film.current?.seek(0);
  }, [isPlaying]);

  // A film that has shown its first frame is left alone, as a new player would interrupt it. One
  // that failed or was still loading goes back to 'loading' and gets a new player.
  useReconnected(() => {
    if (state === 'ready') return;
    setState('loading');
    setAttempt(attempt + 1);
  });

  // Any one of three reasons stops the film, but they differ in what follows. A film 12 seconds in
  // that loses isSeen or is held by a touch continues at 12 seconds; one that loses isPlaying
  // begins again at 0.
  const isPaused = !isPlaying || !isSeen || isHeld;
  // Without an address no player exists to report an error, so that case is tested first;
  // otherwise the spinner would turn forever. Being offline counts only while loading: a film that
  // already shows keeps its picture free of the notice.
  const isMissing = !video?.downloadUrl || state === 'failed' || (state === 'loading' && isOffline);
  return (
    <View style={styles.card}>
      {!!video?.downloadUrl && (
        <Film
          key={attempt}
          ref={film}
          address={wholeAddress(video.downloadUrl)}
          isPaused={isPaused}
          isMuted={isMuted}
          isLooping
          isKept
          onLoad={(duration) => progress.current?.show({ duration })}
          onFirstFrame={() => setState('ready')}
          onProgress={(position) => progress.current?.show({ position })}
          onError={() => setState('failed')}
          onSilenced={onSilenced}
          style={StyleSheet.absoluteFill}
        />
      )}
      <MovingView style={[styles.cover, { opacity: state === 'ready' ? 0 : 1 }]}>
        <TransformImageView
          source={video?.cover ? { uri: video.cover.downloadUrl } : undefined}
          contentFit="contain"
          placeholder={null}
          style={StyleSheet.absoluteFill}
        />
      </MovingView>
      <LinearGradient colors={SHADING} locations={PLACES} style={styles.shading} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${withColon(strings(isPaused ? 'Play' : 'Pause'))}${name ?? ''}`}
        onPress={() => setHeld(!isHeld)}
        style={[StyleSheet.absoluteFill, STYLES.center]}
      >
        {isMissing ? (
          <MissingFilm isOffline={isOffline} />
        ) : state === 'loading' ? (
          <Spinner size="large" color={THEME.WHITE} />
        ) : (
          isHeld && <Glyph name="play" size={56} color="rgba(220,220,220,0.7)" />
        )}
      </Pressable>
      <View style={[styles.foot, { paddingBottom: foot }]}>
        <VideoControls item={item} isMuted={isMuted} onMute={onMute} />
        <View style={styles.words}>
          <View style={styles.author}>
            <TransformImageView
              source={auther?.profile?.downloadUrl ? { uri: auther.profile.downloadUrl } : IMAGES.AVATAR_ACCOUNT}
              instead={IMAGES.AVATAR_ACCOUNT}
              size="400"
              style={styles.photo}
            />
            <View style={STYLES.flx1}>
              <Text weight="bold" numberOfLines={2} style={styles.text}>
                {auther?.name}
              </Text>
              <Text numberOfLines={1} style={[styles.text, styles.small]}>
                {category?.name}
              </Text>
            </View>
          </View>
          <Text numberOfLines={2} style={styles.text}>
            {name}
          </Text>
        </View>
        <VideoProgressBar ref={progress} height={edition === 'global' ? 2 : 5} />
      </View>
    </View>
  );
}

/**
 * Being offline decides the words, whatever else went wrong. A film without an address therefore
 * gets the general failure text only while the device is online.
 */
const MissingFilm = ({ isOffline }: { isOffline: boolean }) => (
  <View style={styles.missing}>
    <Glyph name={isOffline ? 'cloud-offline-outline' : 'alert-circle-outline'} size={40} color={THEME.WHITE} />
    <Text style={[styles.text, styles.reason]}>{strings(isOffline ? 'firstSyncWaiting' : 'Somethingwentwrongpleasetryagain')}</Text>
  </View>
);

/** Darkens the film where white text stands. */
const SHADING = ['rgba(0,0,0,.45)', 'transparent', 'transparent', 'rgba(0,0,0,.55)'] as const;
/**
 * Fractions of the card's height, paired by index with SHADING, so both lists need the same
 * length. On a card 800 high, the upper shade fades out by 120, the middle stays clear until 480,
 * and the lower shade deepens down to 800.
 */
const PLACES = [0, 0.15, 0.6, 1] as const;

/**
 * The foot lies over the pressable surface, so it has 'box-none': touches on its empty parts still
 * pause the film, while its buttons get their own. The right margin of the words equals the width
 * of a control in VideoControls, which keeps long names clear of that column.
 */
const styles = StyleSheet.create({
  card: { flex: 1, overflow: 'hidden', backgroundColor: 'black' },
  cover: { ...StyleSheet.absoluteFill, ...moving(150, 'opacity'), pointerEvents: 'none' },
  shading: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  foot: { position: 'absolute', bottom: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  words: { gap: 8, marginRight: 75, paddingHorizontal: 12, paddingBottom: 16 },
  author: { ...STYLES.rows, gap: 8 },
  photo: { width: 35, height: 35, borderRadius: 18 },
  text: { ...STYLES.text_light_shadow, color: THEME.WHITE },
  small: { fontSize: THEME.FONT_P },
  missing: { alignItems: 'center', gap: 12, maxWidth: 320, padding: 24, borderRadius: THEME.CARD_RADIUS, backgroundColor: 'rgba(0,0,0,.65)' },
  reason: { textAlign: 'center' },
});
