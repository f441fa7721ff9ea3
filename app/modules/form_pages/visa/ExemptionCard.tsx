/*
 * Shows a notice that the traveller is exempt from a visa, with the length of stay if there is
 * one, and a button that leads to the arrival form. The exemption comes from the parent; the
 * profile comes from the current form, so the arrival form can open for the same traveller.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { ShadowViewer, useFormValues } from '@/app/modules/form';
import type { VisaExemption } from '@/shared/domain/records/references';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { type Navigation, openRoute } from '@/shared/routes';
import { Button } from '@/shared/ui/buttons/Button';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { stayText } from './stayTexts';

/** Tells a traveller who is applying for a visa that they don't need one. */
export function ExemptionCard({ exemption }: { exemption: VisaExemption }) {
  const navigation = useNavigation<Navigation>();
  const { language } = useHookLanguage();
  const { profile_key } = useFormValues('profile_key');
  // Has to be a string, if need be an empty one: "30 days" adds " (30 days)" to the sentence
  // below, an empty text adds nothing, but undefined would be printed as a word.
  const stay = stayText(exemption, language);
  return (
    <ShadowViewer title={strings('VisaExemption')}>
      <View style={styles.content}>
        <Text weight="semi" style={styles.good}>{`${strings('visaExemptionNote1')}${stay && ` (${stay})`}`}</Text>
        <Text style={styles.note}>{strings('visaExemptionNote2')}</Text>
        <Button
          kind="quiet"
          label={strings('applyEArrival')}
          onPress={() => openRoute(navigation, 'APPLY_ARRIVAL_FORM', { selectedProfileKey: profile_key ?? undefined })}
        />
      </View>
    </ShadowViewer>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16, paddingTop: 4 },
  good: { color: THEME.DARKGREEN },
  note: { fontSize: THEME.FONT_H7, color: THEME.DARK_TEXT },
});
