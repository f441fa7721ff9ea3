import { StyleSheet, View } from 'react-native';
import { DeclarationPart, declarationSections } from '@/app/modules/declaration_detail';
import { useFormActions, useFormState } from '@/app/modules/form';
import type { MemberArrivalStep } from '@/app/modules/travel_rules';
import { useVisaTypeTitle, VisaReviewStep } from '@/app/modules/visa_steps';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { visaOptionText } from '@/shared/domain/visaOptions';
import { useEdition } from '@/shared/edition';
import { strings, withColon } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import type { TextKey } from '@/shared/i18n/texts/en';
import { Button } from '@/shared/ui/Button';

/** Where each part of a declaration is answered that is a member's own. */
const STEPS: { [Title in TextKey]?: MemberArrivalStep } = {
  Visainfo: 'visa',
  HealthDeclaration: 'health',
  CustomDeclaration: 'customs',
  Gooddeclarations: 'customs',
};

/**
 * The last page of a member's form. What was answered before may come from another member:
 * it is read back with the rest, and can be changed from here.
 */
export function MemberReview() {
  const { language } = useHookLanguage();
  const edition = useEdition();
  const { turnTo } = useFormActions();
  const values = useFormState((state) => state.values);
  const visaTitle = useVisaTypeTitle(values.visaType);
  const visa: ReturnType<typeof declarationSections> = values.isKhmerCitizen
    ? []
    : [{ title: 'Visainfo', rows: [[strings('VisaType'), visaTitle || visaOptionText(values.visaOption ?? {}, language)]] }];
  return (
    <VisaReviewStep>
      {[...visa, ...declarationSections(values as ArrivalMovement, edition, language)].map((section) => {
        const step = STEPS[section.title];
        return (
          step && (
            <View key={section.title} style={styles.part}>
              <DeclarationPart section={section} language={language} />
              <Button
                kind="quiet"
                label={strings('Edit')}
                accessibilityLabel={`${withColon(strings('Edit'))}${strings(section.title)}`}
                onPress={() => turnTo(step)}
                style={styles.edit}
              />
            </View>
          )
        );
      })}
    </VisaReviewStep>
  );
}

const styles = StyleSheet.create({ part: { marginTop: 16 }, edit: { position: 'absolute', top: 8, right: 24 } });
