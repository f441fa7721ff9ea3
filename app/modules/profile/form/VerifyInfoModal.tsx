import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { recordName, type StepForm } from '@/app/modules/form';
import { countryWithCode } from '@/shared/domain/travellers/travellerNames';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { Button } from '@/shared/ui/buttons/Button';
import { RobotoMonoBold } from '@/shared/ui/fonts/fonts';
import { PopupCard } from '@/shared/ui/popups/PopupCard';
import type { PopupModalHandle } from '@/shared/ui/popups/PopupModal';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

export interface VerifyInfoHandle {
  /** Opens the sheet. The result is true if the person confirms the passport's data. */
  ask(): Promise<boolean>;
}

/** Shows the most important data of a passport before it is saved, so that the person can check them. */
export function VerifyInfoModal({ ref, form }: { ref?: Ref<VerifyInfoHandle>; form: StepForm }) {
  const sheet = useRef<PopupModalHandle>(null);
  const answer = useRef((_isCorrect: boolean) => {});
  const close = (isCorrect: boolean) => {
    sheet.current?.close();
    answer.current(isCorrect);
  };

  useImperativeHandle(ref, () => ({
    ask: () =>
      new Promise<boolean>((resolve) => {
        answer.current = resolve;
        sheet.current?.open();
      }),
  }));

  return (
    <PopupCard ref={sheet} notCancelable onBackdropPress={() => close(false)} label={strings('verifyInfo')} style={styles.sheet}>
      <Text weight="bold" accessibilityRole="header" style={styles.title}>
        {strings('verifyInfo')}
      </Text>
      <PassportIdentity form={form} />
      <View style={styles.buttons}>
        <Button kind="quiet" label={strings('Incorrect')} onPress={() => close(false)} style={styles.button} />
        <Button label={strings('Correct')} onPress={() => close(true)} style={styles.button} />
      </View>
    </PopupCard>
  );
}

function PassportIdentity({ form }: { form: StepForm }) {
  const { language } = useHookLanguage();
  const { passportNumber, passportType, nationality } = useStore(form.store, ({ values }) => values);
  const rows = [
    { label: strings('passportNo'), value: passportNumber?.trim().toUpperCase(), font: [RobotoMonoBold, styles.number] },
    { label: strings('Traveldocumenttype'), value: recordName(passportType, language) },
    { label: strings('PassportIssuedCountry'), value: countryWithCode(nationality, language) },
  ];
  return rows.map(({ label, value, font }) => (
    <View key={label} style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      <Text weight="semi" style={[styles.value, font]}>
        {value}
      </Text>
    </View>
  ));
}

const styles = StyleSheet.create({
  sheet: { padding: 20, gap: 12 },
  title: { fontSize: THEME.FONT_H4, textAlign: 'center', marginBottom: 4 },
  row: { gap: 4, paddingVertical: 10, paddingHorizontal: 12, borderRadius: THEME.CARD_RADIUS, backgroundColor: THEME.BACKGROUND_PRIMARY },
  label: { fontSize: THEME.FONT_P, color: THEME.DARK_TEXT },
  value: { fontSize: THEME.FONT_H5 },
  number: { fontSize: THEME.FONT_H3, letterSpacing: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 8 },
  // The two buttons share a row as long as their texts fit.
  button: { flexGrow: 1, minWidth: 120 },
});
