/*
 * Draws the first alert of the waiting list in `alerts` and sends the person's answer back there.
 * `AlertHost` subscribes to the list and draws nothing while it is empty. `AlertBox` never closes
 * itself: a button calls `answerAlert` and the back key calls `cancelAlert`, which may take the
 * alert off the list, and the change of the list then brings the next one.
 */
import { useId, useSyncExternalStore } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { i18n, strings } from '@/shared/i18n/catalogue';
import { LanguageContext } from '@/shared/i18n/LanguageProvider';
import { type AlertButton, type AlertRequest, answerAlert, cancelAlert, currentAlert, subscribeAlerts } from './alerts';
import { Button } from '../buttons/Button';
import { moving, MovingView } from '../motion/moving';
import { useEntered } from '../motion/useEntered';
import { Overlay } from '../overlay/Overlay';
import { STYLES } from '../theme/styles';
import { Text } from '../texts/Text';
import { THEME } from '../theme/theme';

/** Draws the app's alerts, one after the other. */
export function AlertHost() {
  // React compares the snapshots by identity. `currentAlert` returns the same object until the
  // first place changes, so an alert that joins the end of the list causes no new drawing.
  const alert = useSyncExternalStore(subscribeAlerts, currentAlert, currentAlert);
  // The alert is drawn outside the screens, so it needs a language provider of its own.
  return (
    alert && (
      <LanguageContext value={{ language: i18n.locale, setLanguage: () => {} }}>
        <AlertBox alert={alert} />
      </LanguageContext>
    )
  );
}

/**
 * It has no key, so React keeps it mounted when the next alert follows directly, and state inside
 * it would pass from one alert to the next.
 */
function AlertBox({ alert }: { alert: AlertRequest }) {
  // The substitute button exists only here and has no action, so it just closes the alert.
  // `cancelAlert` still sees an empty list, for which `every` is true, so the back key closes such
  // an alert too.
  const buttons: readonly AlertButton[] = alert.buttons.length ? alert.buttons : [{ text: strings('ok') }];
  // The back key always comes here, but a touch beside the box does so only if the alert is
  // `cancelable`.
  const cancel = () => cancelAlert(alert);
  const messageId = useId();

  return (
    <Overlay visible of={alert.id} role="alertdialog" label={alert.title} describedBy={alert.message && messageId} onBack={cancel}>
      <MovingView style={[styles.backdrop, { opacity: useEntered() ? 1 : 0 }]}>
        <Pressable accessible={false} tabIndex={-1} style={StyleSheet.absoluteFill} onPress={alert.cancelable ? cancel : undefined} />
        <View style={styles.box}>
          <ScrollView style={styles.scroll} contentContainerStyle={styles.texts}>
            <Text weight="bold" accessibilityRole="header" style={styles.title}>
              {alert.title}
            </Text>
            {!!alert.message && (
              <Text id={messageId} style={styles.message}>
                {alert.message}
              </Text>
            )}
          </ScrollView>
          <View style={[styles.buttons, buttons.length > 2 && styles.stacked]}>
            {buttons.map((button, index) => (
              <Button
                key={index}
                label={button.text}
                kind={button.style === 'destructive' ? 'destructive' : button.style === 'cancel' ? 'quiet' : 'main'}
                style={buttons.length <= 2 && styles.beside}
                onPress={() => answerAlert(alert, button)}
              />
            ))}
          </View>
        </View>
      </MovingView>
    </Overlay>
  );
}

/**
 * The box is at most 360 wide, which leaves 320 inside its padding. Two buttons need 2 × 120 + 8 =
 * 248, so they fit side by side and grow to share the other 72.
 */
const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, ...STYLES.center, ...moving(150, 'opacity'), padding: 24, backgroundColor: 'rgba(0,0,0,.4)' },
  box: { width: '100%', maxWidth: 360, maxHeight: '90%', padding: 20, gap: 20, borderRadius: THEME.APPLE_CARD_RADIUS, backgroundColor: THEME.WHITE },
  scroll: { flexGrow: 0 },
  texts: { gap: 8 },
  title: { fontSize: THEME.FONT_H5, textAlign: 'center' },
  message: { fontSize: THEME.FONT, color: THEME.DARK_TEXT, textAlign: 'center' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  stacked: { flexDirection: 'column', flexWrap: 'nowrap' },
  // Two buttons are side by side if their texts are short enough.
  beside: { flexGrow: 1, flexBasis: 120 },
});
