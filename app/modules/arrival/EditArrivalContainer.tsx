/*
 * Collects a passport number, its country and a phone number, and hands them to lookUpArrival
 * together with the server time and the navigation. All the entries live in one search object that
 * the text fields and the two pickers change through update. A refused search raises a counter,
 * which marks the empty fields and is passed on to the form. The checks are thus shown only after
 * an attempt, not while somebody is still typing.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isMissing, ManualInput, PhoneInput, ScrollForm, ShadowViewer, SimpleHeader, TitleTextInput, usePicker } from '@/app/modules/form';
import { useGetServerTime } from '@/services/serverTime';
import { DOREDURU_PHONE } from '@/shared/domain/phoneCountries';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import type { Navigation } from '@/shared/routes';
import { ActivityButton } from '@/shared/ui/ActivityButton';
import { RobotoMonoBold } from '@/shared/ui/fonts';
import { InfoComponent } from '@/shared/ui/InfoComponent';
import { STYLES } from '@/shared/ui/styles';
import { countryText } from './cardFacts';
import { type ArrivalSearch, lookUpArrival } from './lookUpArrival';

/** The route "EDIT_ARRIVAL_FORM": finds a declaration that was handed in, on whichever device, by passport and phone. */
export function EditArrivalContainer() {
  const navigation = useNavigation<Navigation>();
  const { language } = useHookLanguage();
  const now = useGetServerTime();
  const pick = usePicker();
  // Only the phone's country code is filled in beforehand; the other three stay undefined until
  // somebody enters them.
  const [search, setSearch] = useState<ArrivalSearch>({ phoneCountryCode: DOREDURU_PHONE });
  /** How often the search was refused: fields that are still empty then show it. */
  const [refusals, setRefusals] = useState(0);
  const [isSearching, setSearching] = useState(false);
  const { passportNumber, nationality, phoneCountryCode, phoneNumber } = search;

  // Merges into the latest state, not into the one of the render that made the callback. A country
  // that is picked later therefore keeps a passport number typed in the meantime.
  const update = (change: ArrivalSearch) => setSearch((former) => ({ ...former, ...change }));
  // Before the first refusal no field is marked. After it, the mark follows the current value and
  // disappears as soon as the field is no longer missing.
  const isWrong = (value: unknown) => refusals > 0 && isMissing(value);

  // The picker's choice is stored whole, as the record of the country; countryText turns it into
  // words in the current language for display.
  const pickCountry = () =>
    pick(
      { listType: 'GEO_COUNTRIES', title: strings('PassportIssuedCountry'), field: 'nationality', orderByField: 'en_short_name', icon: 'navigate-outline', useLetterAvatar: true, isNationality: true },
      (country) => update({ nationality: country }),
    );
  // Replaces the code that was filled in at the start and leaves the phone number untouched.
  const pickCode = () =>
    pick({ listType: 'PHONE_COUNTRIES', title: strings('countryCode'), field: 'phoneCountryCode', orderByField: 'order', noAvatar: true }, (country) => update({ phoneCountryCode: country }));

  // A falsy result counts as a refusal, whatever the reason. The count goes from 1 to 2 on a
  // second refusal, so the form gets a changed value each time, which a plain true would not give
  // it. After a truthy result the count stays as it was; this function opens nothing itself, since
  // lookUpArrival has been given the navigation.
  const find = async () => {
    setSearching(true);
    if (!(await lookUpArrival(search, now, navigation))) setRefusals((count) => count + 1);
    setSearching(false);
  };

  return (
    <View style={STYLES.containerNewBg}>
      <SimpleHeader title={`${strings('search')} e-Arrival`} goBack={navigation.goBack} />
      <ScrollForm refusals={refusals}>
        <ShadowViewer title={strings('Passportinfo')}>
          <TitleTextInput
            isRequire
            title={strings('passportNo')}
            placeHolder={strings('required')}
            subTitle={passportNumber}
            valueFont={RobotoMonoBold}
            isError={isWrong(passportNumber)}
            onChangeText={(text) => update({ passportNumber: text })}
          />
          <ManualInput
            option
            required
            label={strings('passportCountry')}
            value={countryText(nationality, language)}
            error={isWrong(nationality)}
            onOption={pickCountry}
          />
        </ShadowViewer>
        <ShadowViewer title={strings('Contactnumber')}>
          <PhoneInput
            required
            country={phoneCountryCode}
            phone={phoneNumber}
            error={isWrong(phoneNumber)}
            onCountry={pickCode}
            phoneChange={(phone) => update({ phoneNumber: phone })}
          />
        </ShadowViewer>
        <View style={styles.note}>
          <InfoComponent type="INFO" leftIcon="information-circle" text={strings('Pleaseenteryourpassportnumberandphonenumber')} />
        </View>
      </ScrollForm>
      <ActivityButton mainButtonLabel={strings('checkUpdate')} loading={isSearching} onSave={() => void find()} />
    </View>
  );
}

const styles = StyleSheet.create({ note: { margin: 12, marginTop: 16 } });
