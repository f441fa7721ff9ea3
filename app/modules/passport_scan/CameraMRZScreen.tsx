import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isCameraRefused, requestCamera } from '@/platform/camera';
import { useEdition } from '@/services/edition/current';
import { strings } from '@/shared/i18n/catalogue';
import type { MrzData } from '@/shared/routeParameters/travellers';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { Glyph } from '@/shared/ui/Glyph';
import { IconButton } from '@/shared/ui/IconButton';
import { SafeArea } from '@/shared/ui/SafeArea';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import { usePagePadding } from '@/shared/ui/usePagePadding';
import { DocumentCamera } from './DocumentCamera';
import { ScanHelp } from './ScanHelp';
import { openWithReading, waysByHand } from './waysOn';

const NO_PARAMS = {};
const MAINLAND_HINT = 'Please position your passport in front of the camera and align it as shown in the image below.';

/** The route "MRZ": reads a passport or an identity card, and hands it to the screen that asked. */
export function CameraMRZScreen() {
  const navigation = useNavigation<Navigation>();
  const { params = NO_PARAMS } = useRoute<RouteProp<RouteParameters, 'MRZ'>>();
  const edition = useEdition();
  const isFocused = useIsFocused();
  const paddingHorizontal = usePagePadding();
  const [camera, setCamera] = useState<'ready' | 'refused' | 'missing'>();

  useEffect(() => {
    const ask = async () => setCamera((await requestCamera()) ? 'ready' : (await isCameraRefused()) ? 'refused' : 'missing');
    void ask();
  }, []);

  const isMissing = camera === 'refused' || camera === 'missing';
  const onScan = useCallback((mrzData: MrzData) => openWithReading(navigation, params, mrzData), [navigation, params]);

  return (
    <View style={[STYLES.containerWhite, { paddingHorizontal }]}>
      {isFocused && <StatusBar style="light" />}
      <View style={styles.view}>
        {camera === 'ready' && <DocumentCamera onScan={onScan} />}
        {isMissing && (
          <View style={styles.missing}>
            <Glyph name="videocam-off-outline" size={48} color={THEME.WHITE_SUB_LIGHT} />
            <Text style={styles.notice}>{strings(camera === 'refused' ? 'CameraPermissionHasBeenOff' : 'Nocamerafound')}</Text>
          </View>
        )}
        <SafeArea edges="safeTop" style={styles.back}>
          <IconButton icon="chevron-back" label={strings('GoBack')} color={THEME.WHITE} onPress={navigation.goBack} style={styles.round} />
        </SafeArea>
      </View>
      <ScanHelp
        hint={edition === 'global' ? strings('mrzHow1') : MAINLAND_HINT}
        manualLabel={strings(edition === 'global' && !isMissing ? 'manualFill' : 'manual')}
        {...waysByHand(navigation, params, edition)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  view: { height: '50%', flexShrink: 1, overflow: 'hidden', backgroundColor: 'black' },
  missing: { ...STYLES.center, flex: 1, gap: 12 },
  notice: { fontSize: THEME.FONT_H5, color: THEME.WHITE },
  back: { position: 'absolute', top: 8, left: 8 },
  round: { borderRadius: 22, backgroundColor: THEME.BLACK_AL },
});
