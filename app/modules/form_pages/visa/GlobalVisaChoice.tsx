/*
 * Offers every way to enter as cards of one group: a visa already held, the exemptions, the new
 * visa types and the counter option. The form holds the choice, and each card derives from it
 * whether it is selected. A press builds the new values with a function from visaChoices and hands
 * them to the setter from useVisaChoice, so no selection is kept here.
 */
import { StyleSheet } from 'react-native';
import { ManualText, ShadowViewer, useFormValues } from '@/app/modules/form';
import { generateLanguageName } from '@/shared/domain/languageTexts';
import { VISA_OPTIONS, visaOptionText } from '@/shared/domain/visas/visaOptions';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { VisaChoices } from './ChoiceGroup';
import { lengthOfStay } from './stayTexts';
import { usePreselection } from './usePreselection';
import type { VisaOffersResult } from './useVisaOffers';
import { useVisaChoice } from './useVisaChoice';
import { chooseHeldVisa, chooseOption, chooseVisaType, holdsVisa, isChosen, offersCounter } from './visaChoices';
import { VisaChoiceCard } from './VisaChoiceCard';
import { VisaType } from './VisaType';
import { choseEarlier } from '@/shared/domain/visas/visaOptionSets';

const { VOA } = VISA_OPTIONS;

/** The choice of a visa in the global edition: one that the traveller holds, none, or a new one. */
export function GlobalVisaChoice(offers: VisaOffersResult) {
  // The new types offered come from visaTypes, while allTypes goes along to chooseOption for the
  // exemptions and the counter option.
  const { exemptions, visaTypes, isOnline, allTypes, exemption } = offers;
  const { language } = useHookLanguage();
  const chosen = useFormValues('visaOption', 'visaType');
  const choose = useVisaChoice();
  // Offline the list is empty, so the question about a new visa disappears and there is no type to
  // preselect; the cards for a held visa and for exemptions don't depend on the connection.
  const newVisas = isOnline ? visaTypes : [];
  // It gets the filtered list, the same one that VisaType shows below, so that both work from the
  // same types.
  usePreselection(newVisas);
  // With an earlier application chosen, the form may still hold a visa type. VisaType then
  // receives null, so that this type isn't marked as a new choice.
  const hasApplication = choseEarlier(chosen);
  return (
    <ShadowViewer title={strings('selectVisaType')}>
      <VisaChoices label={strings('selectVisaType')}>
        <VisaChoiceCard
          isValidVisa
          title={strings('Ialreadyhaveavalidvisa')}
          description={strings('IalreadyhaveavalidvisaDes')}
          isSelected={holdsVisa(chosen)}
          onPress={() => choose(chooseHeldVisa('global'))}
        />
        {exemptions.map(({ option, visaType }) => (
          <VisaChoiceCard
            key={option.key}
            title={`${generateLanguageName(language, visaType)} (${strings('freeVisa')})`}
            length={lengthOfStay(exemption, language)}
            description={visaType[`description_${language}`] ?? visaType.description_en ?? ''}
            isSelected={isChosen(chosen, option)}
            onPress={() => choose(chooseOption(option, allTypes, exemption, 'global'))}
          />
        ))}
        {newVisas.length > 0 && <ManualText label={strings('Doyouwanttoapplyfornewvisa')} labelStyle={styles.heading} />}
        <VisaType
          isEnable
          show_all_length
          resultVisaType={newVisas}
          visaType={hasApplication ? null : chosen.visaType}
          onModalVisaType={(visaType) => choose(chooseVisaType(visaType, 'global'))}
        />
        {offersCounter(chosen, offers) && (
          <VisaChoiceCard
            title={visaOptionText(VOA, language)}
            description={visaOptionText(VOA, language, 'note')}
            isSelected={isChosen(chosen, VOA)}
            isLast
            onPress={() => choose(chooseOption(VOA, allTypes, exemption, 'global'))}
          />
        )}
      </VisaChoices>
    </ShadowViewer>
  );
}

const styles = StyleSheet.create({ heading: { paddingBottom: 8 } });
