/*
 * Puts the camera's picture, the guide and the card with the result on top of each other, all in
 * one measured area. The layout gives the area, from which the wanted part of the image is
 * derived; frames go to useDocumentScan, which gives back the zone that moves the guide and the
 * reading that fills the card.
 */
import { useCallback, useMemo, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import { RecognisingCamera } from '@/platform/recognisingCamera';
import type { MrzData } from '@/shared/routeParameters/travellers';
import { strings } from '@/shared/i18n/catalogue';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { THEME } from '@/shared/ui/theme/theme';
import { wantedPart } from './guideFrame';
import { ReadingCard } from './ReadingCard';
import { ScanGuide } from './ScanGuide';
import { useActiveCamera } from './useCamera';
import { useDocumentScan } from './useDocumentScan';

/** The picture of the camera. Calls `onScan` with the document that the camera has read. */
export function DocumentCamera({ onScan }: { onScan: (mrzData: MrzData) => void }) {
  // Given to the scan, while the camera itself follows isActive from useActiveCamera.
  const isFocused = useIsFocused();
  const isActive = useActiveCamera();
  const [area, setArea] = useState({ x: 0, y: 0, width: 1, height: 1 });
  // Reported by the camera through onLight; the torch button is shown only if this is true.
  const [hasLight, setHasLight] = useState(false);
  const [isLit, setIsLit] = useState(false);
  const { camera, onFrame, zone, reading } = useDocumentScan(area, isFocused, onScan);
  // Keeps the same object until the area changes, so the camera does not get a new `wanted` with
  // each render, for example when the torch is switched.
  const wanted = useMemo(() => wantedPart(area), [area]);
  // Runs again when the size changes, such as on rotation, and so moves the guide and the wanted
  // part together.
  const onLayout = useCallback(({ nativeEvent }: LayoutChangeEvent) => setArea(nativeEvent.layout), []);

  return (
    <View onLayout={onLayout} style={StyleSheet.absoluteFill}>
      <RecognisingCamera
        ref={camera}
        isActive={isActive}
        isLit={isLit}
        onLight={setHasLight}
        wanted={wanted}
        onFrame={onFrame}
        style={StyleSheet.absoluteFill}
      />
      <ScanGuide area={area} zone={zone} />
      {reading && <ReadingCard {...reading} />}
      {hasLight && (
        <SafeArea edges="safeTop" style={styles.light}>
          <IconButton
            icon={isLit ? 'bulb' : 'bulb-outline'}
            label={strings('torch')}
            color={THEME.WHITE}
            haptic
            aria-pressed={isLit}
            onPress={() => setIsLit(!isLit)}
            style={styles.round}
          />
        </SafeArea>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  light: { position: 'absolute', top: 8, right: 8 },
  round: { borderRadius: 22, backgroundColor: THEME.BLACK_AL },
});
