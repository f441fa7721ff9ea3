/*
 * Draws two captioned pictures side by side, the portrait and the passport, from addresses that
 * may both be missing. Without a portrait a stock avatar takes its place in the same viewer.
 * Without a passport an animation fills a frame of the same size, which can't be opened, so the
 * layout stays the same once a picture arrives.
 */
import { StyleSheet, View } from 'react-native';
import { FastImageWithViewing } from '@/app/modules/attachments';
import { ShadowViewer } from '@/app/modules/form';
import { strings } from '@/shared/i18n/catalogue';
import { IMAGES } from '@/shared/ui/pictures/images';
import { Lottie } from '@/shared/ui/pictures/Lottie';
import { LOTTIES } from '@/shared/ui/pictures/lotties';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

interface SummaryHeaderProps {
  /** The addresses of the pictures. */
  photo?: string;
  passport?: string;
}

/** The traveller's portrait and passport. Each picture fills the screen when it is tapped. */
export const SummaryHeader = ({ photo, passport }: SummaryHeaderProps) => (
  <ShadowViewer>
    <View style={styles.pictures}>
      <View style={styles.picture}>
        <FastImageWithViewing
          source={photo ? { uri: photo } : IMAGES.AVATAR_ACCOUNT}
          size="680"
          contentFit="cover"
          label={strings('ProfilePhoto')}
          style={[styles.frame, styles.portrait]}
        />
        <Text style={styles.caption}>{strings('ProfilePhoto')}</Text>
      </View>
      <View style={styles.picture}>
        {passport ? (
          <FastImageWithViewing source={{ uri: passport }} size="1024" contentFit="cover" label={strings('Passport')} style={[styles.frame, styles.passport]} />
        ) : (
          <View style={[styles.frame, styles.passport, STYLES.center]}>
            <Lottie source={LOTTIES.PASSPORT} speed={0.5} style={styles.animation} />
          </View>
        )}
        <Text style={styles.caption}>{strings('Passport')}</Text>
      </View>
    </View>
  </ShadowViewer>
);

/**
 * The portrait is 125 wide and, at 2 to 3, 187.5 high, while the passport is 200 high, so aligning
 * at the bottom keeps the captions level. Side by side they need 125 + 250, a gap of 16 and 32 of
 * padding, which is 423. In a narrower row the passport wraps below.
 */
const styles = StyleSheet.create({
  pictures: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', justifyContent: 'center', gap: 16, padding: 16 },
  picture: { alignItems: 'center', gap: 4 },
  frame: { borderRadius: THEME.CARD_RADIUS, overflow: 'hidden', backgroundColor: THEME.IMAGE_BACKGROUND },
  portrait: { width: 125, aspectRatio: 2 / 3 },
  passport: { width: 250, height: 200 },
  animation: { width: 150 },
  caption: { fontSize: THEME.FONT_P, color: THEME.DARK_TEXT },
});
