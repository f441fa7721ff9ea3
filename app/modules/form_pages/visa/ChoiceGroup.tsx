import { createContext, type PropsWithChildren, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useErrorPlace, useFormState } from '@/app/modules/form';
import { REQUIRED } from '@/shared/domain/forms/formValues';
import { strings } from '@/shared/i18n/catalogue';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/** Whether the page was refused because nothing is chosen yet. */
export const IsMissing = createContext(false);

interface ChoiceGroupProps {
  label: string;
  isMissing: boolean;
  /** Tells the person what to do when nothing is chosen. */
  note: string;
}

/** A group of cards, of which only one can be chosen. */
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

/** All cards with which a form offers visas, or an entry without a visa. */
export function VisaChoices({ label, children }: PropsWithChildren<Pick<ChoiceGroupProps, 'label'>>) {
  const error = useFormState(({ errors }) => errors.visaOption ?? errors.visaType);
  return (
    <ChoiceGroup label={label} isMissing={Boolean(error)} note={error && error !== REQUIRED ? error : strings('pleaseSelectVisa')}>
      {children}
    </ChoiceGroup>
  );
}

const styles = StyleSheet.create({ note: { paddingHorizontal: 16, paddingBottom: 8, fontSize: THEME.FONT_P, color: THEME.RED } });
