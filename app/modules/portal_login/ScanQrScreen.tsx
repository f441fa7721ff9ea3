import { StatusBar } from 'expo-status-bar';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NoCamera, useActiveCamera, useCamera } from '@/app/modules/passport_scan';
import { QrCamera } from '@/platform/qrCamera';
import { settings } from '@/platform/settings';
import { useAuthStore } from '@/services/session/store';
import { strings } from '@/shared/i18n/catalogue';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { useNewCodes } from './useNewCodes';
import { usePageTitle } from '@/shared/ui/headers/usePageTitle';

interface ScanQrScreenProps {
  onScan: (code: string) => void;
  goBack: () => void;
}

export function ScanQrScreen({ onScan, goBack }: ScanQrScreenProps) {
  const { access, ask } = useCamera();
  const isActive = useActiveCamera();
  const [isLit, setIsLit] = useState(false);
  usePageTitle(strings('scanQrCode'));
  const onCode = useNewCodes(onScan);
  const isReady = access === 'ready';

  return (
    <View style={styles.page}>
      {isActive && <StatusBar style="light" />}
      {isReady && <QrCamera isActive={isActive} hasLight={isLit} onCode={onCode} style={StyleSheet.absoluteFill} />}
      {isReady && (
        <View aria-hidden style={styles.cover}>
          <View style={styles.frame} />
        </View>
      )}
      <SafeArea edges="safeTop" style={styles.top}>
        <View style={styles.bar}>
          <IconButton icon="chevron-back" label={strings('GoBack')} color={THEME.WHITE} onPress={goBack} />
          <Text weight="bold" accessibilityRole="header" style={styles.title}>
            {strings('scanQrCode')}
          </Text>
        </View>
        {isReady && <Instruction />}
      </SafeArea>
      {access && !isReady && <NoCamera access={access} onAsk={ask} />}
      {isReady && (
        <SafeArea edges="safeBottom" style={styles.bottom}>
          <IconButton
            icon={isLit ? 'bulb' : 'bulb-outline'}
            label={strings('torch')}
            aria-pressed={isLit}
            color={isLit ? THEME.TEXT : THEME.WHITE}
            size={28}
            onPress={() => setIsLit(!isLit)}
            style={[styles.torch, isLit && styles.lit]}
          />
        </SafeArea>
      )}
    </View>
  );
}

/** Tells the person on which web page the code is shown. */
function Instruction() {
  const address = useAuthStore(({ config }) => config?.website_link) || settings.pages.portal;
  return (
    <Text style={styles.instruction}>
      {strings('goTo')} <Text style={styles.name}>{address}</Text>{' '}
      <Text weight="bold" style={styles.name}>
        {strings('login')}
      </Text>{' '}
      {strings('togettheQRcode')}
    </Text>
  );
}

const FRAME = 240;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'black' },
  cover: { ...StyleSheet.absoluteFill, ...STYLES.center, overflow: 'hidden', pointerEvents: 'none' },
  frame: {
    width: FRAME,
    height: FRAME,
    borderWidth: 2,
    borderColor: THEME.WHITE,
    borderRadius: THEME.CARD_RADIUS,
    boxShadow: [{ offsetX: 0, offsetY: 0, spreadDistance: 2000, color: 'rgba(0,0,0,.45)' }],
  },
  top: { paddingHorizontal: 4 },
  bar: { ...STYLES.rows, minHeight: 52 },
  title: { fontSize: THEME.FONT_H4, color: THEME.WHITE },
  instruction: { alignSelf: 'center', maxWidth: 480, paddingHorizontal: 20, textAlign: 'center', lineHeight: 28, color: THEME.WHITE },
  name: { color: THEME.WHITE, backgroundColor: 'rgba(255,255,255,.22)' },
  bottom: { position: 'absolute', bottom: 24, alignSelf: 'center' },
  torch: { width: 60, height: 60, borderRadius: 30, backgroundColor: THEME.BLACK_AL },
  lit: { backgroundColor: THEME.WHITE },
});
