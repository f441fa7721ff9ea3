import { StyleSheet, View } from 'react-native';
import { FormPhone, FormText, ManualInput, ShadowViewer, useForm, useFormState, useFormValues, useSelectData } from '@/app/modules/form';
import { useEdition } from '@/shared/edition';
import { countryWithCode, plainName } from '@/shared/domain/travellers/travellerNames';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { LabelValueRow } from '@/shared/ui/texts/LabelValueRow';

/** The e-mail address for the officers' answer, the phone number by which the visa can be found, and the passport for which the visa is. */
export function ContactCard() {
  const { language } = useHookLanguage();
  const { passportType, nationality } = useFormValues('passportType', 'nationality');
  const { is_visa_form } = useForm();
  const edition = useEdition();
  const Passport = PASSPORT[edition];
  // A visa is for the passport of the profile. The mainland's page already names that passport at its head.
  const isNamed = is_visa_form && edition === 'mainland';
  return (
    <ShadowViewer>
      <FormText
        field="email"
        label={strings('email')}
        note={strings('emailNote').trim()}
        keyboardType="email-address"
        autoComplete="email"
        stringType="symbol"
      />
      {is_visa_form && edition === 'global' && <FormPhone />}
      {!isNamed && <Passport document={plainName(passportType, language)} country={countryWithCode(nationality, language)} />}
    </ShadowViewer>
  );
}

interface PassportProps {
  document: string;
  country: string;
}

/** The passport of the profile, which can only be changed in the profile. */
function PassportOfProfile({ document, country }: PassportProps) {
  const { passportNumber } = useFormValues('passportNumber');
  return (
    <View style={styles.passport}>
      <LabelValueRow title={strings('passportNo')} value={passportNumber?.trim().toUpperCase()} />
      <LabelValueRow title={strings('Traveldocumenttype')} value={document} />
      <LabelValueRow title={strings('passportCountry')} value={country} />
    </View>
  );
}

/** A passport that the traveller can replace with another one, since that may change which visas they can choose. */
function PassportToChoose({ document, country }: PassportProps) {
  const onSelectData = useSelectData();
  const errors = useFormState((state) => state.errors);
  const rows = [
    { field: 'passportType', label: strings('Passporttype'), value: document },
    { field: 'nationality', label: strings('passportCountry'), value: country },
  ] as const;
  return rows.map(({ field, ...row }) => (
    <ManualInput key={field} option {...row} error={Boolean(errors[field])} onOption={() => onSelectData(field, row.label)} />
  ));
}

const PASSPORT = { global: PassportOfProfile, mainland: PassportToChoose };

const styles = StyleSheet.create({ passport: { gap: 4, paddingHorizontal: 16, paddingVertical: 12 } });
