/*
 * Draws the ways in as cards and writes the chosen one into the form. An option with visa types to
 * pick from opens a sheet, and the type chosen there is what gets stored; an option without them
 * is stored at once. Price, facts and note of a card all depend on the visa type that it has
 * settled on.
 */
import { Image } from 'expo-image';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useFormValues } from '@/app/modules/form';
import { useAuthStore } from '@/services/session/store';
import type { OfferedVisaOption } from '@/shared/domain/visaOffers';
import { visaOptionText } from '@/shared/domain/visaOptions';
import { allowsMultiEntries, findVisaType } from '@/shared/domain/visaTypeOffers';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { IMAGES } from '@/shared/ui/images';
import { ChoiceCard } from './ChoiceCard';
import { ChooseVisaTypeModal, type ChooseVisaTypeHandle } from './ChooseVisaTypeModal';
import { dollars, entriesText, lengthOfStay } from './stayTexts';
import { useVisaChoice } from './useVisaChoice';
import type { VisaOffersResult } from './useVisaOffers';
import { useVisaTypeName } from './useVisaTypeName';
import { chooseOption, chooseVisaType, isChosen, visaTypesOf } from './visaChoices';

type VisaOptionListProps = Pick<VisaOffersResult, 'visaTypes' | 'allTypes' | 'exemption'> & { options: readonly OfferedVisaOption[] };

/** Ways in, of which the traveller chooses one; some then ask which visa it is to be. */
export function VisaOptionList({ options, visaTypes, allTypes, exemption }: VisaOptionListProps) {
  const { language } = useHookLanguage();
  const values = useFormValues('visaOption', 'visaType', 'nationality');
  const config = useAuthStore((state) => state.config);
  // One sheet serves all the cards: it gets its types and its callback at each opening, so nothing
  // has to be reset between two options.
  const sheet = useRef<ChooseVisaTypeHandle>(null);
  const choose = useVisaChoice();
  const chosenName = useVisaTypeName(values.visaType);
  const isMultiEntries = allowsMultiEntries(values, config);

  return (
    <>
      {options.map((option, index) => {
        const isSelected = isChosen(values, option);
        const candidates = visaTypesOf(option, isMultiEntries, visaTypes);
        // Three cases: the selected card uses the type in the form; another card with candidates
        // has none yet; a card without candidates looks its type up among all types. So an option
        // with two candidates shows no price until one of them is chosen.
        const settled = isSelected ? values.visaType : candidates.length > 0 ? null : findVisaType(option, allTypes);
        // The note is about the kind of visa, and not about the one that was chosen of it.
        const isOwn = isSelected && candidates.length > 0 && settled;
        // A single candidate still goes through the sheet; only an empty list is chosen directly.
        const press = () => {
          if (candidates.length === 0) choose(chooseOption(option, allTypes, exemption, 'mainland'));
          else sheet.current?.open({ visaTypes: candidates, selected: values.visaType, onChosen: (visaType) => choose(chooseVisaType(visaType, 'mainland')) });
        };
        // A price needs the setting for it and a fee other than zero. Empty facts are dropped
        // before joining, so no dot is left over. Exemptions take their length of stay from
        // `exemption` and not from the settled type. The note gives way to the type's own name and
        // entries once one of the candidates has been chosen.
        return (
          <ChoiceCard
            key={option.key}
            title={visaOptionText(option, language)}
            aside={config?.showVisaPrice && settled?.fee_usd ? dollars(settled.fee_usd) : undefined}
            facts={[isOwn && chosenName, lengthOfStay(option.is_exemption ? exemption : settled, language), isOwn && entriesText(settled)].filter(Boolean).join(' · ')}
            description={isOwn ? undefined : visaOptionText(option, language, 'note')}
            isSelected={isSelected}
            isLast={index === options.length - 1}
            onPress={press}
            badge={option.image && <Image source={IMAGES[option.image]} style={styles.logo} />}
          />
        );
      })}
      <ChooseVisaTypeModal ref={sheet} />
    </>
  );
}

const styles = StyleSheet.create({ logo: { width: 28, height: 20 } });
