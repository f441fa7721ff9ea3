import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFormActions, useFormValues } from '@/app/modules/form';
import { RecordSection } from '@/app/modules/record_cards';
import { visaOptionText } from '@/shared/domain/visas/visaOptions';
import { strings, withColon } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import type { TextKey } from '@/shared/i18n/texts/en';
import { Button } from '@/shared/ui/buttons/Button';
import { useVisaTypeTitle } from './useVisaTypeTitle';

interface ReviewPartProps {
  title: TextKey;
  /** Where it was answered. */
  step: string;
}

/** Answers that are read back on the last page, and the way to change them. */
export function ReviewPart({ title, step, children }: PropsWithChildren<ReviewPartProps>) {
  const { turnTo } = useFormActions();
  return (
    <View style={styles.part}>
      {children}
      <Button
        kind="quiet"
        label={strings('Edit')}
        accessibilityLabel={`${withColon(strings('Edit'))}${strings(title)}`}
        onPress={() => turnTo(step)}
        style={styles.edit}
      />
    </View>
  );
}

/** The visa of a group's member, which may have been taken over from another one. */
export function ChosenVisa() {
  const { language } = useHookLanguage();
  const { visaOption, visaType } = useFormValues('visaOption', 'visaType');
  const name = useVisaTypeTitle(visaType) || visaOptionText(visaOption ?? {}, language);
  return (
    <ReviewPart title="Visainfo" step="visa">
      <RecordSection title={strings('Visainfo')} rows={[[strings('VisaType'), name]]} />
    </ReviewPart>
  );
}

const styles = StyleSheet.create({ part: { marginTop: 16 }, edit: { position: 'absolute', top: 8, right: 24 } });
