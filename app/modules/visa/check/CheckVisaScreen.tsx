/*
 * Lays out the form that looks for a visa by phone number and passport number. It keeps no state:
 * the values, errors and busy state come in as props, and each edit goes back through update as a
 * change of one field. The explanation of the search scrolls with the fields, while the offline
 * line and the button stay below them.
 */
import { StyleSheet, View } from 'react-native';
import { KeyboardPage, PhoneInput, ScrollForm, ShadowViewer, SimpleHeader, TitleTextInput } from '@/app/modules/form';
import { type FormErrors, REQUIRED } from '@/shared/domain/forms/formValues';
import { strings } from '@/shared/i18n/catalogue';
import { ActivityButton } from '@/shared/ui/buttons/ActivityButton';
import { RobotoMonoBold } from '@/shared/ui/fonts/fonts';
import { OfflineLine } from '@/shared/ui/texts/OfflineLine';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import type { VisaSearch } from './lookUpVisa';

/**
 * The parent owns all of these values, so a field shows new text only after update has changed the
 * search that is passed in.
 */
interface CheckVisaScreenProps {
  search: VisaSearch;
  /** Each time this grows, the page scrolls to the first wrong field. */
  refusals: number;
  /**
   * Holds REQUIRED for a missing field, or a finished text for a phone number of the wrong form.
   * With REQUIRED the phone field is marked but gets no text of its own. Empty until the first
   * refused search.
   */
  errors: FormErrors<VisaSearch>;
  /**
   * Puts the button into its loading state while the lookup runs.
   */
  isSearching: boolean;
  /**
   * Changes no field, just the wording of the header and the button.
   */
  isGlobal: boolean;
  /**
   * Takes the changed fields alone; the parent merges them, so the other fields keep their values.
   */
  update: (change: VisaSearch) => void;
  onCountry: () => void;
  onCheckVisa: () => void;
  goBack: () => void;
}

export function CheckVisaScreen({ search, refusals, errors, isSearching, isGlobal, update, onCountry, onCheckVisa, goBack }: CheckVisaScreenProps) {
  // In the global edition this follows the word for "check" in the header, hence the lower case
  // there. Elsewhere it stands alone and keeps its capitals.
  const title = strings('visaConfirmation');
  return (
    <KeyboardPage>
      <SimpleHeader title={isGlobal ? `${strings('check')} ${title.toLowerCase()}` : title} goBack={goBack} />
      <ScrollForm refusals={refusals}>
        <ShadowViewer>
          <PhoneInput
            required
            country={search.phoneCountryCode}
            phone={search.phoneNumber}
            countryError={Boolean(errors.phoneCountryCode)}
            error={Boolean(errors.phoneNumber)}
            errorText={errors.phoneNumber === REQUIRED ? undefined : errors.phoneNumber}
            onCountry={onCountry}
            phoneChange={(phoneNumber) => update({ phoneNumber })}
          />
          <TitleTextInput
            isRequire
            title={strings('passportNo')}
            placeHolder={strings('required')}
            subTitle={search.passportNumber}
            valueFont={RobotoMonoBold}
            isError={Boolean(errors.passportNumber)}
            onChangeText={(passportNumber) => update({ passportNumber })}
          />
        </ShadowViewer>
        <VisaInstructionCard />
      </ScrollForm>
      <View>
        <OfflineLine />
      </View>
      <ActivityButton mainButtonLabel={strings(isGlobal ? 'search' : 'confirm')} loading={isSearching} onSave={onCheckVisa} />
    </KeyboardPage>
  );
}

/** Explains the purpose of the search. */
const VisaInstructionCard = () => (
  <View style={styles.card}>
    <Text weight="semi" style={styles.text}>
      {strings('VisaInstructionTitle')}
    </Text>
    <Text style={[styles.text, styles.use]}>{strings('VisaInstructionTitle1')}</Text>
    <Text style={[styles.text, styles.use]}>{strings('VisaInstructionTitle2')}</Text>
    <Text weight="semi" style={styles.text}>
      {strings('Pleaseenteryourpassportnumberandphonenumber')}
    </Text>
  </View>
);

/**
 * The extra padding of 12 sets the two purposes in under their heading.
 */
const styles = StyleSheet.create({
  card: { gap: 8, padding: 16, marginHorizontal: 12 },
  text: { fontSize: THEME.FONT_P, color: THEME.DARK_TEXT },
  use: { paddingLeft: 12 },
});
