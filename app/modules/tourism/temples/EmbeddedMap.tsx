/*
 * Puts the map page into a frame of fixed height, or a picture and a text while the device is
 * offline. The address is first completed by wholeAddress and then escaped by framePage, so the
 * escaping covers the final text that goes into the HTML.
 */
import { StyleSheet, View } from 'react-native';
import { WebView } from '@/platform/webView';
import { strings } from '@/shared/i18n/catalogue';
import { IMAGES } from '@/shared/ui/pictures/images';
import { Picture } from '@/shared/ui/pictures/Picture';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { wholeAddress } from '@/shared/ui/pictures/thumbnails';
import { useIsOffline } from '@/shared/ui/screen/useIsOffline';
import { framePage } from './framePage';

/** A map page of another site. Without a connection a notice explains why there is no map. */
export function EmbeddedMap({ address, label }: { address: string; label: string }) {
  const isOffline = useIsOffline();
  return (
    <View style={styles.frame}>
      {isOffline ? (
        <>
          <Picture alt="" source={IMAGES.NO_CONNECTION} contentFit="contain" style={styles.picture} />
          <Text style={styles.reason}>{strings('checkConnectTitle')}</Text>
        </>
      ) : (
        <WebView label={label} html={framePage(wholeAddress(address))} style={StyleSheet.absoluteFill} />
      )}
    </View>
  );
}

/**
 * The WebView is positioned absolutely and adds no height, so the frame needs its own 300. The
 * hidden overflow cuts the map to the rounded corners.
 */
const styles = StyleSheet.create({
  frame: { ...STYLES.center, height: 300, gap: 8, borderRadius: THEME.CARD_RADIUS, overflow: 'hidden', backgroundColor: THEME.BACKGROUND_PRIMARY },
  picture: { width: 130, height: 100 },
  reason: { color: THEME.DARK_TEXT },
});
