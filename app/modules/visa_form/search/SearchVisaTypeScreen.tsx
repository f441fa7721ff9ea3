/*
 * Shows the outcome of a visa search for one nationality, passport and length of stay. The header
 * repeats the search terms, and below it comes either the state of the loading or the cards with
 * the visas. The screen filters nothing itself: it takes `visa_types` as they are and passes them
 * on in `cards`, together with the two callbacks, to VisaTypeBoxing.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { SimpleHeader } from '@/app/modules/form';
import type { CountryObj, PassportTypeObj } from '@/shared/domain/records/references';
import { countryName, plainName } from '@/shared/domain/travellers/travellerNames';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { InfoComponent } from '@/shared/ui/texts/InfoComponent';
import { ListState, type ListStateProps } from '@/shared/ui/lists/ListState';
import { STYLES } from '@/shared/ui/theme/styles';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';
import { VisaTypeBoxing, type VisaTypeBoxingProps } from './VisaTypeBoxing';

interface SearchVisaTypeScreenProps extends VisaTypeBoxingProps {
  day?: string;
  nationality?: CountryObj;
  passport_type?: PassportTypeObj;
  /** Whether the visas have been loaded. */
  list: ListStateProps;
  goBack: () => void;
}

/** For a stay of more days than this, the page explains that the visa has to be extended. */
const LONGEST_STAY = 30;

/** The search terms, and the visas that fit. */
export function SearchVisaTypeScreen({ day, nationality, passport_type, list, goBack, ...cards }: SearchVisaTypeScreenProps) {
  const { language } = useHookLanguage();
  // Without a day this is NaN, which fails every comparison below, so neither the stay nor the
  // note about extending appears.
  const days = Number(day);
  const country = [countryName(nationality, language), nationality?.alpha_3_code && `(${nationality.alpha_3_code})`].filter(Boolean).join(' ');
  // A false value is dropped when the subtitle is joined. In English, 1 keeps the singular and 5
  // adds an `s`; other languages keep the same word.
  const stay = days > 0 && `${day} ${strings('day')}${days > 1 && language === 'en' ? 's' : ''}`;
  return (
    <View style={STYLES.containerNewBg}>
      <SimpleHeader title={plainName(passport_type, language)} sub_title={[country, stay].filter(Boolean).join(' | ')} goBack={goBack} />
      <ScrollView contentContainerStyle={[styles.page, { paddingHorizontal: usePagePadding() + 12 }]}>
        {days > LONGEST_STAY && <InfoComponent type="INFO" leftIcon="information" text={strings('searchDaysInfo')} />}
        {list.state !== 'ready' || cards.visa_types.length === 0 ? <ListState {...list} /> : <VisaTypeBoxing {...cards} />}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: 12, paddingVertical: 12 } });
