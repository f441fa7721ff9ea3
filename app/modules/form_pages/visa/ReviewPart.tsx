import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFormActions, useFormState, useFormValues } from '@/app/modules/form';
import { RecordSection } from '@/app/modules/record_cards';
import type { GroupMember } from '@/shared/domain/forms/formValues';
import { isVisaSettled } from '@/shared/domain/groups/groupMembers';
import type { RecordRow } from '@/shared/domain/recordRows';
import { getVisaStatusText } from '@/shared/domain/statuses/statusLabels';
import { visaOptionText } from '@/shared/domain/visas/visaOptions';
import { isHandedIn } from '@/shared/domain/visas/visaProgress';
import { strings, withColon } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import type { TextKey } from '@/shared/i18n/texts/en';
import { Button } from '@/shared/ui/buttons/Button';
import { useVisaTypeTitle } from './useVisaTypeTitle';

interface ReviewPartProps {
  title: TextKey;
  /** The step on which these questions were answered. */
  step: string;
}

/** Answers on the review page. While the page on which they were given is part of the form, a button returns to it. */
export function ReviewPart({ title, step, children }: PropsWithChildren<ReviewPartProps>) {
  const { turnTo } = useFormActions();
  const canChange = useFormState(({ shown }) => shown.includes(step));
  return (
    <View style={styles.part}>
      {children}
      {canChange && (
        <Button
          kind="quiet"
          label={strings('Edit')}
          accessibilityLabel={`${withColon(strings('Edit'))}${strings(title)}`}
          onPress={() => turnTo(step)}
          style={styles.edit}
        />
      )}
    </View>
  );
}

/** The visa of a group's member, which may have been taken over from another member, and how far the officers are with the application. */
export function ChosenVisa() {
  const { language } = useHookLanguage();
  const { visaOption, visaType } = useFormValues('visaOption', 'visaType');
  // Whoever can still choose may have chosen another visa than the one that has this status.
  const status = useFormState(({ values }) => (isVisaSettled(values) ? (values as GroupMember).visaStatus : null));
  const name = useVisaTypeTitle(visaType) || visaOptionText(visaOption ?? {}, language);
  const rows: RecordRow[] = [[strings('VisaType'), name], ...(isHandedIn({ status }) ? [[strings('visaStatus'), getVisaStatusText(status)] as const] : [])];
  return (
    <ReviewPart title="Visainfo" step="visa">
      <RecordSection title={strings('Visainfo')} rows={rows} />
    </ReviewPart>
  );
}

const styles = StyleSheet.create({ part: { marginTop: 16 }, edit: { position: 'absolute', top: 8, right: 24 } });
