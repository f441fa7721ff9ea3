/*
 * A popup shows travellers their next way and then lets the caller continue. The caller opens it
 * through the ref with the directions and a callback; both are kept in state, from which the card
 * draws its text. Pressing on closes the sheet and runs the callback, so whatever should follow
 * belongs there and not after the call of open, which returns at once.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { fullName } from '@/shared/domain/travellers/travellerNames';
import { strings } from '@/shared/i18n/catalogue';
import { Button } from '@/shared/ui/buttons/Button';
import { PopupCard } from '@/shared/ui/popups/PopupCard';
import type { PopupModalHandle } from '@/shared/ui/popups/PopupModal';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import type { Directions } from './state/direction';

export interface DirectionHandle {
  open(directions: Directions, onClose: () => void): void;
}

const TEXTS = {
  counter: { title: 'directionTitle2', description: 'directionDescription2' },
  immigration: { title: 'directionTitle1', description: 'directionDescription1' },
} as const;

/** Tells travellers at an airport where to go next. The button and the back key both continue. */
export function DirectionModal({ ref }: { ref?: Ref<DirectionHandle> }) {
  const sheet = useRef<PopupModalHandle>(null);
  const [request, setRequest] = useState<{ directions: Directions; onClose: () => void }>();
  useImperativeHandle(ref, () => ({
    open(directions, onClose) {
      // The request stays in state after closing, so the text remains in the card until the next
      // opening replaces it.
      setRequest({ directions, onClose });
      sheet.current?.open();
    },
  }));

  // Closes first, because the callback may leave the page: after a declaration is handed in, it
  // opens the detail page.
  const goOn = () => {
    sheet.current?.close();
    request?.onClose();
  };
  return (
    <PopupCard ref={sheet} notCancelable onBackdropPress={goOn} label={strings('nextStep')} maxWidth={480} style={styles.card}>
      <Text weight="bold" style={styles.label}>
        {strings('nextStep')}
      </Text>
      {request && <DirectionInfo {...request.directions} />}
      <Button label={strings('ok')} onPress={goOn} style={styles.button} />
    </PopupCard>
  );
}

/** One direction for all travellers, or two with the names of those who follow each. */
function DirectionInfo(directions: Directions) {
  // Drops a way that nobody follows and puts the counter first. With two people for the counter
  // and one for immigration there are two blocks with names; with none and three there is one
  // block without names, as it concerns them all.
  const ways = (['counter', 'immigration'] as const).filter((way) => directions[way].length > 0);
  return ways.map((way) => (
    <View key={way} style={styles.way}>
      {ways.length > 1 && (
        <Text weight="semi" style={styles.names}>
          {directions[way].map(fullName).join(', ')}
        </Text>
      )}
      <Text weight="bold" accessibilityRole="header" style={styles.title}>
        {strings(TEXTS[way].title)}
      </Text>
      <Text style={styles.description}>{strings(TEXTS[way].description)}</Text>
    </View>
  ));
}

const styles = StyleSheet.create({
  card: { padding: 24, gap: 12, alignItems: 'center' },
  label: { fontSize: THEME.FONT_H6, color: THEME.DARK_TEXT },
  way: { gap: 12 },
  names: { fontSize: THEME.FONT_H6, textAlign: 'center', color: THEME.LINK },
  title: { fontSize: THEME.FONT_H3, textAlign: 'center' },
  description: { fontSize: THEME.FONT_H6, textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: 8 },
});
