/*
 * Divides the page between the camera above and the help below, which also offers the ways to go
 * on by hand. The access reported by useCamera decides the upper part: the live camera, or an
 * explanation with a button to ask. A finished scan and the ways by hand both receive the route's
 * parameters, so either can lead back to the screen that asked.
 */
import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEdition } from '@/shared/edition';
import { strings } from '@/shared/i18n/catalogue';
import type { MrzData } from '@/shared/routeParameters/travellers';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { OfflineLine } from '@/shared/ui/texts/OfflineLine';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { STYLES } from '@/shared/ui/theme/styles';
import { THEME } from '@/shared/ui/theme/theme';
import { DocumentCamera } from './DocumentCamera';
import { NoCamera } from './NoCamera';
import { ScanHelp } from './ScanHelp';
import { useCamera } from './useCamera';
import { openWithReading, waysByHand } from './waysOn';

/**
 * One shared object, because a new `{}` in each render would change `params` and with it the
 * onScan callback.
 */
const NO_PARAMS = {};
const MAINLAND_HINT = 'Please position your passport in front of the camera and align it as shown in the image below.';

/** The route "MRZ": reads a passport or an identity card with the camera, and hands the data to the screen that asked for them. */
export function CameraMRZScreen() {
  const navigation = useNavigation<Navigation>();
  // The route can be opened without parameters; the default then stands in.
  const { params = NO_PARAMS } = useRoute<RouteProp<RouteParameters, 'MRZ'>>();
  const edition = useEdition();
  // The light status bar is mounted only while this screen has the focus, so that it does not stay
  // on over the next one.
  const isFocused = useIsFocused();
  // While access has no value yet, neither the camera nor the explanation shows, only the black
  // background.
  const { access, ask } = useCamera();

  // Kept stable between renders, as it is handed down to the scanning hook.
  const onScan = useCallback((mrzData: MrzData) => openWithReading(navigation, params, mrzData), [navigation, params]);

  return (
    <View style={STYLES.containerWhite}>
      {isFocused && <StatusBar style="light" />}
      <View style={styles.view}>
        {access === 'ready' && <DocumentCamera onScan={onScan} />}
        {access && access !== 'ready' && <NoCamera access={access} onAsk={ask} />}
        <OfflineLine />
        <SafeArea edges="safeTop" style={styles.back}>
          <IconButton icon="chevron-back" label={strings('GoBack')} color={THEME.WHITE} onPress={navigation.goBack} style={styles.round} />
        </SafeArea>
      </View>
      <ScanHelp
        hint={edition === 'global' ? strings('mrzHow1') : MAINLAND_HINT}
        manualLabel={strings(edition === 'global' && access === 'ready' ? 'manualFill' : 'manual')}
        {...waysByHand(navigation, params, edition)}
      />
    </View>
  );
}

/**
 * The camera takes half of the height but may shrink when the help below needs more room.
 */
const styles = StyleSheet.create({
  view: { height: '50%', flexShrink: 1, overflow: 'hidden', backgroundColor: 'black' },
  back: { position: 'absolute', top: 8, left: 8 },
  round: { borderRadius: 22, backgroundColor: THEME.BLACK_AL },
});
