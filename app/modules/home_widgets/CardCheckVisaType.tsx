/*
 * Collects a passport type, a passport country and an optional length of stay, then passes them to
 * the `SEARCH_VISA_TYPE` page. The first two fields open a picker whose choice is stored by the
 * state setter given to it; the third is typed. This card does no searching itself: its button
 * only hands over the three values.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ManualInput, type PickedRecords, usePicker } from '@/app/modules/form';
import { countryWithCode, plainName } from '@/shared/domain/travellers/travellerNames';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { type Navigation, openRoute } from '@/shared/routes';
import { Button } from '@/shared/ui/buttons/Button';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/** Helps people find out which visa they need: asks for the kind and the country of their passport, and opens the visas that fit. */
export function CardCheckVisaType() {
  const navigation = useNavigation<Navigation>();
  // The names shown in the fields are worked out from the stored records at each render, so after
  // a change of language a choice already made appears in the new one.
  const { language } = useHookLanguage();
  // Each call gets a description of the list and the setter for the result. `listType` must name
  // the same list as the `PickedRecords` type of the state it fills.
  const pick = usePicker();
  // Undefined until something is picked. The whole record is kept, not just its name, because the
  // next page receives it and the label depends on the language.
  const [passportType, setPassportType] = useState<PickedRecords['PASSPORT_TYPE']>();
  // The button stays disabled until both this and the passport type are set, so the search page
  // isn't opened from here with either of them missing.
  const [nationality, setNationality] = useState<PickedRecords['GEO_COUNTRIES']>();
  // Kept as text and passed on without conversion to a number. The field is optional, so the
  // button doesn't wait for it.
  const [day, setDay] = useState('');

  return (
    <View style={styles.card}>
      <Text weight="bold" subheading style={styles.title}>
        {strings('Howtochooseyourrightvisa')}
      </Text>
      <Text style={styles.text}>{strings('HowtochooseyourrightvisaTitle')}</Text>
      <View style={styles.fields}>
        <ManualInput
          option
          required
          label={strings('Traveldocumenttype')}
          value={plainName(passportType, language)}
          onOption={() =>
            pick(
              { listType: 'PASSPORT_TYPE', field: 'passportType', title: strings('Traveldocumenttype'), orderByField: 'order', noAvatar: true },
              setPassportType,
            )
          }
        />
        <ManualInput
          option
          required
          label={strings('PassportIssuedCountry')}
          value={countryWithCode(nationality, language)}
          onOption={() =>
            pick(
              {
                listType: 'GEO_COUNTRIES',
                field: 'nationality',
                title: strings('PassportIssuedCountry'),
                orderByField: 'en_short_name',
                useLetterAvatar: true,
                isNationality: true,
                icon: 'navigate-outline',
              },
              setNationality,
            )
          }
        />
        <ManualInput
          isBottom
          label={strings('planToStay')}
          placeholder={strings('optional')}
          value={day}
          stringType="number"
          keyboardType="number-pad"
          inputMode="numeric"
          onChangeText={setDay}
        />
      </View>
      <Text style={styles.text}>{strings('PassportIssuedCountryDes')}</Text>
      <Button
        label={strings('checkNow')}
        disabled={!passportType || !nationality}
        onPress={() => openRoute(navigation, 'SEARCH_VISA_TYPE', { nationality, passportType, day })}
      />
    </View>
  );
}

/**
 * The margin of -16 on `fields` cancels the card's padding of 16 exactly, which puts the fields at
 * the card's edges. Whoever changes one of the numbers must change the other.
 */
const styles = StyleSheet.create({
  card: { ...STYLES.card, marginTop: 16, padding: 16, gap: 12 },
  // The fields have their own margins, so the card's padding is taken back here.
  fields: { marginHorizontal: -16 },
  title: { fontSize: THEME.FONT_H5 },
  text: { fontSize: THEME.FONT_H7, color: THEME.DARK_TEXT },
});
