/*
 * Draws one card for each visa it is given, in the given order, with the buttons that lead on from
 * it. The texts follow the current language, while the session decides whether applying online can
 * be offered. A press hands the whole visa back to the parent, which does the rest in `onVisa` or
 * `onArrival`.
 */
import { StyleSheet, View } from 'react-native';
import { ChoiceCard, describeVisa } from '@/app/modules/form_pages';
import { isCounterDevice } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import type { VisaType } from '@/shared/domain/records/references';
import { isExemption } from '@/shared/domain/visas/visaTypeOffers';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { Button } from '@/shared/ui/buttons/Button';
import { STYLES } from '@/shared/ui/theme/styles';

export interface VisaTypeBoxingProps {
  visa_types: readonly VisaType[];
  /** Applies for the visa. */
  onVisa: (visaType: VisaType) => void;
  /** Begins a declaration with the visa. */
  onArrival: (visaType: VisaType) => void;
}

/** A list of visas, each with buttons for the next steps. */
export function VisaTypeBoxing({ visa_types, onVisa, onArrival }: VisaTypeBoxingProps) {
  const { language } = useHookLanguage();
  // On a counter device, and for an exemption on any device, the button to apply is left out, so
  // the declaration is the one way on.
  const isCounter = useAuthStore(isCounterDevice);
  return visa_types.map((item) => (
    <View key={item.key} style={[STYLES.card, styles.card]}>
      <ChoiceCard {...describeVisa(item, language)} isSelected={false} isLast />
      <View style={styles.ways}>
        {!isExemption(item) && !isCounter && <Button label={strings('Applyvisaonline')} onPress={() => onVisa(item)} style={styles.way} />}
        <Button kind="quiet" label={strings('applyEArrival')} onPress={() => onArrival(item)} style={styles.way} />
      </View>
    </View>
  ));
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 0 },
  ways: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 16, paddingTop: 0 },
  way: { flexGrow: 1 },
});
