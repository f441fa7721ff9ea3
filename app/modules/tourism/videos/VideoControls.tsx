/*
 * Offers sound, view count and sharing for one film. The sound setting belongs to the parent and
 * is only passed back inverted, while the one state kept here tells whether the film is being
 * fetched. The edition decides the lower buttons: 'global' separates fetching the film from
 * sharing its text, and the other edition has a single share button for the film.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEdition } from '@/shared/edition';
import type { GlyphName } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { shareToMessage } from '@/shared/ui/pictures/share';
import { Spinner } from '@/shared/ui/screen/Spinner';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { toNumber } from '@/shared/utilities/numbers';
import { shareFilm } from './shareFilm';
import type { Video } from './videoRecords';

interface VideoControlsProps {
  item: Video;
  isMuted: boolean;
  onMute: (isMuted: boolean) => void;
}

/** The buttons of a film, in a column on the right. */
export function VideoControls({ item, isMuted, onMute }: VideoControlsProps) {
  const isGlobal = useEdition() === 'global';
  const [isFetching, setFetching] = useState(false);
  const { totalViews, video_resource: message } = item;

  // Needs no try block, because shareFilm catches its own failures and tells the person. If it
  // could reject, the flag would stay set and the button would remain busy.
  const share = async () => {
    setFetching(true);
    await shareFilm(item);
    setFetching(false);
  };

  // A count that is zero or absent shows as 1. The button for the text appears only if the film
  // has one.
  return (
    <View style={styles.column}>
      <Control icon={isMuted ? 'volume-mute' : 'volume-high'} label={strings(isMuted ? 'Unmute' : 'Mute')} onPress={() => onMute(!isMuted)} />
      <View style={styles.control}>
        <Glyph name="eye" size={26} color={THEME.WHITE} />
        <Text style={styles.label}>{toNumber(totalViews) || 1}</Text>
      </View>
      <Control
        icon={isGlobal ? 'cloud-download' : 'share-social'}
        label={strings(isGlobal ? 'download' : 'Share')}
        isBusy={isFetching}
        onPress={() => void share()}
      />
      {isGlobal && !!message && <Control icon="share-social" label={strings('Share')} onPress={() => void shareToMessage('Share', message)} />}
    </View>
  );
}

/**
 * Disabled while busy, so a second press can't start another download of the same film.
 */
const Control = ({ icon, label, isBusy = false, onPress }: { icon: GlyphName; label: string; isBusy?: boolean; onPress: () => void }) => (
  <PressableScale disabled={isBusy} aria-busy={isBusy} onPress={onPress} style={styles.control}>
    {isBusy ? <Spinner color={THEME.WHITE} /> : <Glyph name={icon} size={26} color={THEME.WHITE} />}
    <Text weight="semi" numberOfLines={2} style={styles.label}>
      {label}
    </Text>
  </PressableScale>
);

const styles = StyleSheet.create({
  column: { alignSelf: 'flex-end', alignItems: 'center', gap: 8, paddingBottom: 8 },
  control: { ...STYLES.center, width: 75, minHeight: 50 },
  label: { ...STYLES.text_light_shadow, textAlign: 'center', fontSize: THEME.FONT_S, color: THEME.WHITE },
});
