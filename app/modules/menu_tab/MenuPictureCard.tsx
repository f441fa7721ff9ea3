/*
 * Builds two menu cards on one shared frame, which draws the title line and the optional picture
 * and takes the press. The hotline card fills the frame with a description and a grid of services,
 * the ticket card with price lines and a buy label. These contents have no press handlers of their
 * own, so a press on a service or on the buy label runs the same `onPress` as the rest of the
 * card.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { type ImageKey, IMAGES } from '@/shared/ui/pictures/images';
import { Picture } from '@/shared/ui/pictures/Picture';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/**
 * The image decides more than the background. With one, a filter is laid over it and the title
 * line ends in the `open-outline` icon; without one, the icon is `chevron-forward`.
 */
interface MenuPictureCardProps {
  /**
   * The finished text, already looked up by the caller, not a key of the catalogue.
   */
  title: string;
  /** The picture behind the texts. Without a picture the card is dark red. */
  image?: ImageKey;
  onPress: () => void;
}

/** A large card at the top of the mainland's menu. A press anywhere on it opens its page. */
const MenuPictureCard = ({ title, image, onPress, children }: PropsWithChildren<MenuPictureCardProps>) => (
  <PressableScale accessibilityRole="link" onPress={onPress} style={styles.card}>
    {image && <Picture alt="" source={IMAGES[image]} contentFit="cover" style={StyleSheet.absoluteFill} />}
    {image && <View style={STYLES.imgFilter} />}
    <View style={styles.head}>
      <Text weight="bold" style={styles.title}>
        {title}
      </Text>
      <Glyph name={image ? 'open-outline' : 'chevron-forward'} color={THEME.WHITE} />
    </View>
    {children}
  </PressableScale>
);

/**
 * Pairs of an icon and the key of its text, shown two to a line in this order. The text key is
 * also the React key, so it must not occur twice. `as const` keeps the pairs as literals, so that
 * `label` can be used as a catalogue key.
 */
const HOTLINE = [
  ['call', 'call'],
  ['clipboard', 'file_report'],
  ['alert-circle', 'file_complaint'],
  ['chatbox-ellipses', 'ask_question'],
] as const;

/** The police hotline, with a description. */
export const HotlineCard = ({ onPress }: { onPress: () => void }) => (
  <MenuPictureCard title={strings('hot_line')} onPress={onPress}>
    <Text style={styles.text}>{strings('hot_line_description')}</Text>
    <View style={styles.rows}>
      {HOTLINE.map(([icon, label]) => (
        <View key={label} style={styles.row}>
          <Glyph name={icon} color={THEME.WHITE} />
          <Text weight="semi" style={styles.text}>
            {strings(label)}
          </Text>
        </View>
      ))}
    </View>
  </MenuPictureCard>
);

/** Tickets for the temples, with their prices. */
export const ZezodeCard = ({ prices = [], onPress }: { prices?: readonly string[]; onPress: () => void }) => (
  <MenuPictureCard title={strings('zezodeTicket')} image="BG_BUY_TICKET" onPress={onPress}>
    <View style={styles.foot}>
      <View style={STYLES.flx1}>
        {prices.map((line) => (
          <Text key={line} weight="semi" style={[styles.text, STYLES.text_dark_shadow]}>
            {`• ${line}`}
          </Text>
        ))}
      </View>
      <Text weight="bold" style={styles.buy}>
        {strings('buyNow')}
      </Text>
    </View>
  </MenuPictureCard>
);

/**
 * The red of `card` lies under the picture too, so it shows wherever the picture doesn't cover it.
 * `rows` has a gap only between lines, because two halves of 50% leave no room for one between
 * columns. `title` takes all free width and so pushes the icon to the right edge. `foot` aligns to
 * its lower end, which keeps the buy label level with the last price however many there are.
 */
const styles = StyleSheet.create({
  card: { gap: 12, marginHorizontal: 12, padding: 16, borderRadius: THEME.CARD_RADIUS, overflow: 'hidden', backgroundColor: '#8E1B1B' },
  head: { ...STYLES.rows, gap: 12 },
  title: { ...STYLES.text_dark_shadow, flex: 1, fontSize: THEME.FONT_H4, color: THEME.WHITE },
  text: { fontSize: THEME.FONT_H7, color: THEME.WHITE },
  rows: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  row: { ...STYLES.rows, gap: 8, width: '50%' },
  foot: { flexDirection: 'row', alignItems: 'flex-end', gap: 12, marginTop: 24 },
  buy: {
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: THEME.RADIUS_BUTTON,
    overflow: 'hidden',
    color: THEME.WHITE,
    backgroundColor: 'rgba(0,0,0,.55)',
  },
});
