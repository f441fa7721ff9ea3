/*
 * Shows each traveller of a group as a card with passport, nationality and visa. The route's
 * parameters supply the members, each with a profile key, a visa type and a price, while the
 * profiles themselves come from a subscription to those keys. The two are joined again by profile
 * key when a card is drawn, so the list follows the profiles and the visa stays as the route gave
 * it.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSubscribeGroupProfiles } from '@/app/modules/visa';
import { useEdition } from '@/shared/edition';
import type { GroupMember } from '@/shared/domain/forms/formValues';
import type { Profile } from '@/shared/domain/records/traveller';
import { countryName, nationalityName, plainName } from '@/shared/domain/travellers/travellerNames';
import { PASSPORT_TYPE } from '@/shared/domain/visas/visaOptions';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { ArrowBackHeader } from '@/shared/ui/headers/ArrowBackHeader';
import { LabelValueRow } from '@/shared/ui/texts/LabelValueRow';
import { MyFlashList } from '@/shared/ui/lists/MyFlashList';
import { STYLES } from '@/shared/ui/theme/styles';
import { THEME } from '@/shared/ui/theme/theme';
import { TravellerSummary } from '../select/TravellerSummary';

/** Route "GROUP_MEMBER": the travellers of a group, with their visas. */
export function GroupMemberContainer() {
  const navigation = useNavigation<Navigation>();
  const { params } = useRoute<RouteProp<RouteParameters, 'GROUP_MEMBER'>>();
  const members = params?.group_members ?? [];
  // A member without a key yields an empty array, which flatMap drops, so the subscription gets
  // real keys only.
  const profiles = useSubscribeGroupProfiles(members.flatMap(({ profile_key }) => profile_key || []));
  // The list counts as loading only while there is no profile array; an empty array is ready. If
  // two members share a key, the first one's visa is shown.
  return (
    <View style={STYLES.containerNewBg}>
      <ArrowBackHeader isNotSafe title={strings('Groupsmembers')} onRightPress={() => navigation.goBack()} rightIcon="close" rightLabel={strings('GoBack')} />
      <MyFlashList
        data={profiles}
        state={profiles ? 'ready' : 'loading'}
        renderItem={({ item }) => <GroupMemberItem item={item} visa={members.find(({ profile_key }) => profile_key === item.key)} />}
        ListFooterComponent={<View style={STYLES.fake} />}
      />
    </View>
  );
}

/** "T · (30 USD)". A visa without a price shows only its code. */
const visaAndPrice = ({ visaType, price }: GroupMember = {}): string => [visaType?.code, Number(price) > 0 && `(${price} USD)`].filter(Boolean).join(' · ');

/**
 * The visa may be missing when no member matches the profile. visaAndPrice then starts from an
 * empty object and gives an empty text instead of failing.
 */
function GroupMemberItem({ item, visa }: { item: Profile; visa?: GroupMember }) {
  const { language } = useHookLanguage();
  const edition = useEdition();
  const nationality = nationalityName(item.nationality, language);
  // A profile that yields no passport type name shows the name of the normal type.
  const passport = [item.passportNumber, plainName(item.passportType, language) || PASSPORT_TYPE.NORMAL.name];
  // Empty parts are removed before joining, so a missing number leaves no stray separator: "X1"
  // and "T" give "X1 · T", but "T" alone stays "T".
  const lines = [
    { icon: 'passport', set: 'material', value: passport.filter(Boolean).join(' · ') },
    { icon: 'globe', value: nationality },
  ] as const;
  // Both editions read the same nationality record, but the global one shows it as the country's
  // name under the title for the issuing country.
  return (
    <View style={[STYLES.section, styles.card]}>
      <View style={styles.traveller}>
        <TravellerSummary traveller={item} lines={lines} />
      </View>
      <View style={styles.visa}>
        {edition === 'global' ? (
          <LabelValueRow title={strings('PassportIssuedCountry')} value={countryName(item.nationality, language)} />
        ) : (
          <LabelValueRow title={strings('nationality')} value={nationality} />
        )}
        <LabelValueRow title={strings('VisaType')} value={visaAndPrice(visa)} />
      </View>
    </View>
  );
}

/**
 * Declared below the components that use it, which works because they read it only when they
 * render, after the module has loaded.
 */
const styles = StyleSheet.create({
  card: { padding: 12, gap: 12 },
  traveller: STYLES.rows,
  visa: { paddingTop: 8, gap: 4, borderTopWidth: 1, borderTopColor: THEME.BORDER },
});
