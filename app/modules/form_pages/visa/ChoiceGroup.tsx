import { createContext, type PropsWithChildren, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useErrorPlace, useFormState } from '@/app/modules/form';
import { REQUIRED } from '@/shared/domain/forms/formValues';
import { strings } from '@/shared/i18n/catalogue';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/** Whether the choice is still to be made, after the page was refused for it. */
export const IsMissing = createContext(false);

interface ChoiceGroupProps {
  label: string;
  isMissing: boolean;
  /** Says what to do then. */
  note: string;
}

/** Cards of which one holds. */
export function ChoiceGroup({ label, isMissing, note, children }: PropsWithChildren<ChoiceGroupProps>) {
  const place = useRef<View>(null);
  useErrorPlace(place, isMissing);
  return (
    <IsMissing value={isMissing}>
      <View ref={place} role="radiogroup" aria-label={label}>
        {isMissing && <Text style={styles.note}>{note}</Text>}
        {children}
      </View>
    </IsMissing>
  );
}

/** The ways in and the visas of a form. */
export function VisaChoices({ label, children }: PropsWithChildren<Pick<ChoiceGroupProps, 'label'>>) {
  const error = useFormState(({ errors }) => errors.visaOption ?? errors.visaType);
  return (
    <ChoiceGroup label={label} isMissing={Boolean(error)} note={error && error !== REQUIRED ? error : strings('pleaseSelectVisa')}>
      {children}
    </ChoiceGroup>
  );
}

const styles = StyleSheet.create({ note: { paddingHorizontal: 16, paddingBottom: 8, fontSize: THEME.FONT_P, color: THEME.RED } });
