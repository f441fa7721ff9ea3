/*
 * Shows the options in collapsible groups, of which at most one is open. Two sources decide which:
 * the option stored in the form comes first, and the locally remembered header counts only while
 * no offered option is chosen. Pressing a header updates both, and the VisaOptionList inside the
 * group then makes the actual choice for groups other than the exemption.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFormValues } from '@/app/modules/form';
import { choseEarlier } from '@/shared/domain/visas/visaOptionSets';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { AnimatedCollapsible } from '@/shared/ui/motion/AnimatedCollapsible';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { VisaChoices } from './ChoiceGroup';
import { useVisaChoice } from './useVisaChoice';
import type { VisaOffersResult } from './useVisaOffers';
import { chooseOption, groupOptions } from './visaChoices';
import { VisaOptionList } from './VisaOptionList';

/** The choice of a visa in the mainland edition, with the options grouped by kind. The group with the traveller's choice is open. */
export function MainlandVisaChoice(offers: VisaOffersResult) {
  const { options, allTypes, exemption } = offers;
  const { visaOption } = useFormValues('visaOption');
  const choose = useVisaChoice();
  const [opened, setOpened] = useState<TextKey>();
  // Falsy when an earlier application is chosen, and also when the stored key is no longer among
  // the options; in both cases the last pressed header decides.
  const chosen = !choseEarlier({ visaOption }) && options.find(({ key }) => key === visaOption?.key);
  const groups = groupOptions(options);
  // The lookup compares by identity, so groupOptions has to hand on the same option objects, not
  // copies.
  const open = chosen ? groups.find((group) => group.options.includes(chosen))?.title : opened;

  return (
    <>
      <Text weight="bold" subheading style={styles.title}>
        {strings('selectVisaOption')}
      </Text>
      <VisaChoices label={strings('selectVisaOption')}>
        {groups.map(({ title, options: group }) => {
          const isOpen = title === open;
          const press = () => {
            // Without this return, pressing the header of an open group would clear the option
            // chosen inside it.
            if (isOpen) return;
            // Needed because the next line may empty the choice. If an option of group A was
            // chosen and B is pressed, the form then holds null, and only this state keeps B open.
            setOpened(title);
            // An exemption needs no further choice, so its first option is taken at once; index 0
            // exists because empty groups get no header. Other groups clear the old choice until
            // an option inside is picked.
            choose(title === 'VisaExemption' ? chooseOption(group[0]!, allTypes, exemption, 'mainland') : { visaOption: null, visaType: null });
          };
          return (
            group.length > 0 && (
              <View key={title} style={styles.group}>
                <PressableScale aria-expanded={isOpen} onPress={press} style={styles.header}>
                  <Glyph name={isOpen ? 'checkbox' : 'square-outline'} size={24} color={isOpen ? THEME.PRIMARY : THEME.SUB_TEXT} />
                  <Text weight="bold" style={styles.name}>
                    {strings(title)}
                  </Text>
                  <Glyph name={isOpen ? 'chevron-up' : 'chevron-down'} color={THEME.SUB_TITLE} />
                </PressableScale>
                <AnimatedCollapsible expanded={isOpen}>
                  <VisaOptionList {...offers} options={group} />
                </AnimatedCollapsible>
              </View>
            )
          );
        })}
      </VisaChoices>
    </>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 4, fontSize: THEME.FONT_H5 },
  group: { ...STYLES.card, marginTop: 12 },
  header: { ...STYLES.rows, gap: 12, minHeight: 56, paddingHorizontal: 16 },
  name: { flex: 1, fontSize: THEME.FONT_H6 },
});
