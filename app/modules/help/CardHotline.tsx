/*
 * Draws a gradient card of contacts, in which each row is a Contact with a text and a press
 * handler. Phone numbers go to callNumber, the e-mail address goes to openAddress as a mailto
 * link, and the two web pages open inside the app through the WEB_VIEW route. The numbers come
 * from a shared list, the other addresses from the settings.
 */
import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { openAddress } from '@/platform/links';
import { settings } from '@/platform/settings';
import { callNumber } from '@/services/links';
import type { GlyphName } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import { type Navigation, openRoute } from '@/shared/routes';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { HOTLINE_NUMBERS } from '@/shared/ui/hotlineNumbers';
import { Picture } from '@/shared/ui/pictures/Picture';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/**
 * Read once when the module loads, so a value put into the settings later doesn't reach this card.
 */
const { email } = settings.hotline;
const { portal, facebook } = settings.pages;
/**
 * Shortens an address for display only; openPage still gets the full one. The pattern is tied to
 * the start and takes http or https, so an address without either comes back unchanged.
 */
const withoutScheme = (address: string) => address.replace(/^https?:\/\//, '');

/** The operator's phone numbers, address and web pages. */
export function CardHotline() {
  const navigation = useNavigation<Navigation>();
  // Returns a handler instead of navigating itself, so that `openPage(portal)` can be called while
  // rendering and the route opens only on the press.
  const openPage = (link: string) => () => openRoute(navigation, 'WEB_VIEW', { link, name: 'Ostrevane' });
  return (
    <LinearGradient colors={['#084480', '#4A85BF']} style={styles.card}>
      <Text weight="bold" style={styles.operator}>
        {strings('Ostrevane')}
      </Text>
      <Text weight="bold" subheading style={styles.contact}>
        {strings('ContactUs')}
      </Text>
      {HOTLINE_NUMBERS.map(({ phone, phoneDisplay, image }) => (
        <Contact
          key={phone}
          sign={image && <Picture alt="" source={image} style={styles.network} />}
          text={phoneDisplay}
          onPress={() => void callNumber(phone)}
        />
      ))}
      <Contact icon="mail-outline" text={email} onPress={() => void openAddress(`mailto:${email}`).catch(() => {})} />
      <View style={styles.pages}>
        <Contact icon="globe-outline" text={withoutScheme(portal)} onPress={openPage(portal)} />
        <Contact icon="logo-facebook" text={withoutScheme(facebook)} onPress={openPage(facebook)} />
      </View>
    </LinearGradient>
  );
}

/**
 * A `sign` wins over `icon`. A phone number without an image passes an empty sign and so falls
 * back to the glyph, and since `icon` defaults to 'call', phone rows needn't name one. CardHotline
 * stands above this constant but reads it only when it renders, after the module has loaded.
 */
const Contact = ({ icon = 'call', sign, text, onPress }: { icon?: GlyphName; sign?: ReactNode; text: string; onPress: () => void }) => (
  <PressableScale accessibilityRole="link" onPress={onPress} style={styles.row}>
    {sign || <Glyph name={icon} color={THEME.WHITE} />}
    <Text weight="semi" style={styles.text}>
      {text}
    </Text>
  </PressableScale>
);

/**
 * The card itself has no side or bottom padding. The headings and rows bring their own 16 at the
 * sides, so the dark band of `pages` can reach the card's edges, where `overflow: 'hidden'` rounds
 * it off.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', paddingTop: 20, borderRadius: THEME.CARD_RADIUS },
  operator: { paddingHorizontal: 16, fontSize: THEME.FONT_H3, color: THEME.WHITE },
  contact: { paddingTop: 8, paddingHorizontal: 16, fontSize: THEME.FONT_H6, color: THEME.WHITE },
  row: { ...STYLES.rows, gap: 12, minHeight: 44, paddingHorizontal: 16 },
  network: { width: 20, height: 20, borderRadius: 10 },
  text: { flexShrink: 1, fontSize: THEME.FONT_H6, textDecorationLine: 'underline', color: THEME.WHITE },
  pages: { marginTop: 8, paddingVertical: 4, backgroundColor: 'rgba(0,32,96,.5)' },
});
