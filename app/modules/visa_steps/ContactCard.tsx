/*
 * Shows an editable e-mail address above three read-only rows about the passport. The rows are
 * read from the form's values, so they change when another part of the form changes those values.
 */
import { StyleSheet, View } from 'react-native';
import { FormText, ShadowViewer, useFormValues } from '@/app/modules/form';
import { countryName, plainName } from '@/shared/domain/travellerNames';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { LabelValueRow } from '@/shared/ui/LabelValueRow';

/** Where the officers' answer goes, and the passport that the visa is for: only the profile changes that. */
export function ContactCard() {
  const { language } = useHookLanguage();
  const { passportNumber, passportType, nationality } = useFormValues('passportNumber', 'passportType', 'nationality');
  // Trimming and capitals are for display only: ` x12 ` is shown as `X12`, while the form keeps
  // what it holds. The country's name and its three-letter code are joined by a dot, which
  // disappears when one of them is missing.
  return (
    <ShadowViewer>
      <FormText field="email" label={strings('email')} note={strings('emailNote')} keyboardType="email-address" autoCapitalize="none" autoCorrect={false} stringType="symbol" />
      <View style={styles.passport}>
        <LabelValueRow title={strings('passportNo')} value={passportNumber?.trim().toUpperCase()} />
        <LabelValueRow title={strings('Traveldocumenttype')} value={plainName(passportType, language)} />
        <LabelValueRow title={strings('passportCountry')} value={[countryName(nationality, language), nationality?.alpha_3_code].filter(Boolean).join(' · ')} />
      </View>
    </ShadowViewer>
  );
}

const styles = StyleSheet.create({ passport: { gap: 4, paddingHorizontal: 16, paddingVertical: 12 } });
