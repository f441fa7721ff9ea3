import { StyleSheet, View } from 'react-native';
import { WebView } from '@/platform/webView';
import { strings } from '@/shared/i18n/catalogue';
import { IMAGES } from '@/shared/ui/images';
import { Picture } from '@/shared/ui/Picture';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import { wholeAddress } from '@/shared/ui/thumbnails';
import { useIsOffline } from '@/shared/ui/useIsOffline';
import { framePage } from './framePage';

/** A map page of another site. Without a connection there is none, and that is said. */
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

const styles = StyleSheet.create({
  frame: { ...STYLES.center, height: 300, gap: 8, borderRadius: THEME.CARD_RADIUS, overflow: 'hidden', backgroundColor: THEME.BACKGROUND_PRIMARY },
  picture: { width: 130, height: 100 },
  reason: { color: THEME.DARK_TEXT },
});
