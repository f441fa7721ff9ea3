/*
 * Shows the conditions of a visa application in two independent parts: a numbered list of remarks
 * that comes from a query, and a button that opens the full terms in the in-app web page. Both
 * work without input from their caller.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { settings } from '@/platform/settings';
import { useVisaTermConditions } from '@/services/queries';
import { useAuthStore } from '@/services/session/store';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { type Navigation, openRoute } from '@/shared/routes';
import { Button } from '@/shared/ui/buttons/Button';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/** Numbered remarks about an application. */
export function VisaRemarks() {
  const { language } = useHookLanguage();
  // Until the query has data the list is empty, so nothing is drawn in its place.
  const { data: remarks = [] } = useVisaTermConditions();
  // The number is the position in the list plus one, so the order of the query decides it. A
  // remark without a text in the chosen language falls back to English.
  return remarks.map((remark, index) => (
    <View key={remark.key} style={styles.remark}>
      <Text style={[styles.text, styles.number]}>{`${index + 1}.`}</Text>
      <Text style={[styles.text, STYLES.flx1]}>{remark[`description_${language}`] || remark.description_en}</Text>
    </View>
  ));
}

/** A link to the complete terms. */
export function VisaTermsLink() {
  const navigation = useNavigation<Navigation>();
  // The address from the loaded configuration comes first. With || an empty one also falls back to
  // the address in the settings, as does a configuration that hasn't loaded.
  const link = useAuthStore(({ config }) => config?.visa_term_conditions) || settings.pages.visaTerms;
  const open = () => openRoute(navigation, 'WEB_DISPLAY', { link, hideRoute: true, onlyTitleDisplay: true, onlyTitle: strings('TermsandConditions') });
  return <Button kind="quiet" label={strings('LearnmoreaboutTermandConditions')} onPress={open} />;
}

const styles = StyleSheet.create({
  remark: { flexDirection: 'row', gap: 8 },
  /** All texts begin at the same place, however wide their numbers are. */
  number: { minWidth: 16 },
  text: { fontSize: THEME.FONT_H7, color: THEME.DARK_TEXT },
});
