import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Button } from '@/shared/ui/buttons/Button';
import { PopupCard } from '@/shared/ui/popups/PopupCard';
import type { PopupModalHandle } from '@/shared/ui/popups/PopupModal';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

export interface DirectionHandle {
  /** `isCleared` says that the traveller can go straight to the immigration officers. */
  open(isCleared: boolean, onClose: () => void): void;
}

const IMMIGRATION = { title: 'directionTitle1', description: 'directionDescription1' } as const;
const VISA_COUNTER = { title: 'directionTitle2', description: 'directionDescription2' } as const;

/** Tells a traveller at an airport's counter where to go next. The button and the back key both continue. */
export function DirectionModal({ ref }: { ref?: Ref<DirectionHandle> }) {
  const sheet = useRef<PopupModalHandle>(null);
  const [request, setRequest] = useState<{ isCleared: boolean; onClose: () => void }>();
  useImperativeHandle(ref, () => ({
    open(isCleared, onClose) {
      setRequest({ isCleared, onClose });
      sheet.current?.open();
    },
  }));

  const goOn = () => {
    sheet.current?.close();
    request?.onClose();
  };
  return (
    <PopupCard ref={sheet} notCancelable onBackdropPress={goOn} label={strings('nextStep')} maxWidth={480} style={styles.card}>
      <Text weight="bold" style={styles.label}>
        {strings('nextStep')}
      </Text>
      {request && <DirectionInfo isCleared={request.isCleared} />}
      <Button label={strings('ok')} onPress={goOn} style={styles.button} />
    </PopupCard>
  );
}

/** Sends the traveller to the immigration officers, or to the visa counter first. */
function DirectionInfo({ isCleared }: { isCleared: boolean }) {
  const { title, description } = isCleared ? IMMIGRATION : VISA_COUNTER;
  return (
    <>
      <Text weight="bold" accessibilityRole="header" style={styles.title}>
        {strings(title)}
      </Text>
      <Text style={styles.description}>{strings(description)}</Text>
    </>
  );
}

const styles = StyleSheet.create({
  card: { padding: 24, gap: 12, alignItems: 'center' },
  label: { fontSize: THEME.FONT_H6, color: THEME.DARK_TEXT },
  title: { fontSize: THEME.FONT_H3, textAlign: 'center' },
  description: { fontSize: THEME.FONT_H6, textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: 8 },
});
