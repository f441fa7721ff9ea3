/*
 * Lists the ways to enter as cards of one group: a visa already held, the exemptions on offer and
 * the types of a new visa. A press turns the choice into form values with one of the helpers from
 * `visaChoices` and hands them to `choose`. The cards keep no selection of their own but compare
 * themselves with the values in the form.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { ManualText, ShadowViewer, useFormValues } from '@/app/modules/form';
import { generateLanguageName } from '@/shared/domain/languageTexts';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { IMAGES } from '@/shared/ui/images';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import { ChoiceCard } from './ChoiceCard';
import { VisaChoices } from './ChoiceGroup';
import { lengthOfStay } from './stayTexts';
import { usePreselection } from './usePreselection';
import type { VisaOffersResult } from './useVisaOffers';
import { useVisaChoice } from './useVisaChoice';
import { chooseHeldVisa, chooseOption, chooseVisaType, holdsVisa, isChosen } from './visaChoices';
import { VisaTypeList } from './VisaTypeList';

/** With which visa the traveller enters: one that they hold, none, or a new one. */
export function GlobalVisaChoice({ exemptions, visaTypes, isOnline, allTypes, exemption }: VisaOffersResult) {
  const { language } = useHookLanguage();
  const chosen = useFormValues('visaOption', 'visaType');
  const choose = useVisaChoice();
  // Offline there are no new visas to choose, which also removes their heading; the held visa and
  // the exemptions stay.
  const newVisas = isOnline ? visaTypes : [];
  // Gets the filtered list, so that nothing is preselected from types that are not shown.
  usePreselection(newVisas);
  // An option with a header key stands for an application made before. The type in the form then
  // belongs to that application, so the list of new visas below marks none as selected.
  const hasApplication = Boolean(chosen.visaOption?.visaHeaderKey);
  // The description is taken in the user's language, then in English, then left empty. The length
  // of stay comes from the one `exemption` on offer, so it reads the same on each exemption card.
  return (
    <ShadowViewer title={strings('selectVisaType')}>
      <VisaChoices label={strings('selectVisaType')}>
        <ChoiceCard
          title={strings('Ialreadyhaveavalidvisa')}
          description={strings('IalreadyhaveavalidvisaDes')}
          isSelected={holdsVisa(chosen)}
          onPress={() => choose(chooseHeldVisa('global'))}
        >
          <View style={styles.eVisa}>
            <Image source={IMAGES.E_VISA} style={styles.logo} />
            <Text style={styles.extension}>{strings('orExtendOfStay')}</Text>
          </View>
        </ChoiceCard>
        {exemptions.map(({ option, visaType }) => (
          <ChoiceCard
            key={option.key}
            title={`${generateLanguageName(language, visaType)} (${strings('freeVisa')})`}
            facts={lengthOfStay(exemption, language)}
            description={visaType[`description_${language}`] ?? visaType.description_en ?? ''}
            isSelected={isChosen(chosen, option)}
            onPress={() => choose(chooseOption(option, allTypes, exemption, 'global'))}
          />
        ))}
        {newVisas.length > 0 && <ManualText label={strings('Doyouwanttoapplyfornewvisa')} labelStyle={styles.heading} />}
        <VisaTypeList visaTypes={newVisas} selected={hasApplication ? null : chosen.visaType} onChoose={(visaType) => choose(chooseVisaType(visaType, 'global'))} />
      </VisaChoices>
    </ShadowViewer>
  );
}

const styles = StyleSheet.create({
  heading: { paddingBottom: 8 },
  eVisa: { ...STYLES.rows, gap: 8 },
  logo: { width: 28, height: 20 },
  extension: { fontSize: THEME.FONT_P, color: THEME.DARK_BLUE_LABEL },
});
