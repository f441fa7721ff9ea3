/*
 * Shows the form that looks up a declaration by passport and phone number. It keeps no state of
 * its own: the values come in through `search`, and what is typed goes back through `update`,
 * while country and code are chosen through callbacks. The search button calls `onSearch`; a
 * refused search then comes back as a higher `refusals` together with the fields in `errors`.
 */
import { StyleSheet, View } from 'react-native';
import { KeyboardPage, ManualInput, PhoneInput, ScrollForm, ShadowViewer, SimpleHeader, TitleTextInput } from '@/app/modules/form';
import { type FormErrors, REQUIRED } from '@/shared/domain/forms/formValues';
import { countryWithCode } from '@/shared/domain/travellers/travellerNames';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { ActivityButton } from '@/shared/ui/buttons/ActivityButton';
import { RobotoMonoBold } from '@/shared/ui/fonts/fonts';
import { InfoComponent } from '@/shared/ui/texts/InfoComponent';
import { OfflineLine } from '@/shared/ui/texts/OfflineLine';
import type { ArrivalSearch } from './lookUpArrival';

interface EditArrivalScreenProps {
  /**
   * The phone code in here is already filled in from the passport's country, so it can change with
   * that country until the person picks a code.
   */
  search: ArrivalSearch;
  /** Each time this grows, the page scrolls to the first wrong field. */
  refusals: number;
  /** Whether the search is running. */
  process: boolean;
  /**
   * Empty until a search has been refused. After that it is worked out anew from the current
   * values, so a mark disappears as soon as its field is right.
   */
  errors: FormErrors<ArrivalSearch>;
  /**
   * Takes just the changed fields, which are merged over the former ones; a field that isn't named
   * keeps its value.
   */
  update: (change: ArrivalSearch) => void;
  /**
   * Opens the choice of the passport's country, not that of the phone number.
   */
  onCountry: () => void;
  /**
   * Opens the choice of the phone number's country code.
   */
  onCode: () => void;
  /**
   * Returns at once, while the search goes on. `process` tells how long it runs.
   */
  onSearch: () => void;
  goBack: () => void;
}

/**
 * A phone number that is merely missing is marked without a text, because `REQUIRED` is a marker
 * and not a message. Other errors of that field are shown in words. Passport number and country
 * are only marked, whatever the error.
 */
export function EditArrivalScreen({ search, refusals, process, errors, update, onCountry, onCode, onSearch, goBack }: EditArrivalScreenProps) {
  const { language } = useHookLanguage();
  const { passportNumber, nationality, phoneCountryCode, phoneNumber } = search;
  return (
    <KeyboardPage>
      <SimpleHeader title={`${strings('search')} e-Arrival`} goBack={goBack} />
      <ScrollForm refusals={refusals}>
        <ShadowViewer title={strings('Passportinfo')}>
          <TitleTextInput
            isRequire
            title={strings('passportNo')}
            placeHolder={strings('required')}
            subTitle={passportNumber}
            valueFont={RobotoMonoBold}
            isError={Boolean(errors.passportNumber)}
            onChangeText={(text) => update({ passportNumber: text })}
          />
          <ManualInput
            option
            required
            isBottom
            label={strings('passportCountry')}
            value={countryWithCode(nationality, language)}
            error={Boolean(errors.nationality)}
            onOption={onCountry}
          />
        </ShadowViewer>
        <ShadowViewer title={strings('Contactnumber')}>
          <PhoneInput
            required
            isBottom
            country={phoneCountryCode}
            phone={phoneNumber}
            error={Boolean(errors.phoneNumber)}
            errorText={errors.phoneNumber === REQUIRED ? undefined : errors.phoneNumber}
            onCountry={onCode}
            phoneChange={(phone) => update({ phoneNumber: phone })}
          />
        </ShadowViewer>
        <View style={styles.note}>
          <InfoComponent type="NOTE" leftIcon="information" text={strings('Pleaseenteryourpassportnumberandphonenumber')} />
        </View>
      </ScrollForm>
      <View>
        <OfflineLine />
      </View>
      <ActivityButton mainButtonLabel={strings('checkUpdate')} loading={process} onSave={onSearch} />
    </KeyboardPage>
  );
}

/**
 * The note stands outside the two boxes of fields, so it brings its own margin.
 */
const styles = StyleSheet.create({ note: { margin: 12, marginTop: 16 } });
