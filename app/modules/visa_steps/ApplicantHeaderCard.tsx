/*
 * Draws the head of the form's pages: a count of members for a group, or the photo, name, passport
 * and visa of one traveller. The exported card only asks the form which of the two applies. The
 * traveller's card takes its facts from the form's `profile`, but the e-mail address from the
 * form's values, so an edited address shows here.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { type FormValues, useForm, useFormValues } from '@/app/modules/form';
import { nationalityName, plainName } from '@/shared/domain/travellerNames';
import { exist_visa_options, isVisaOptionIn } from '@/shared/domain/visaOptionSets';
import { VISA_OPTIONS_ARRAY, visaOptionText } from '@/shared/domain/visaOptions';
import { type LanguageCode, strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { type Navigation, openRoute } from '@/shared/routes';
import { RobotoMonoBold } from '@/shared/ui/fonts';
import { Glyph } from '@/shared/ui/Glyph';
import { IMAGES } from '@/shared/ui/images';
import { PressableScale } from '@/shared/ui/PressableScale';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import { TransformImageView } from '@/shared/ui/TransformImageView';

/** Whose form this is, at the head of its pages. */
export const ApplicantHeaderCard = ({ hide_visa }: { hide_visa?: boolean }) => (useForm().isGroup ? <Group /> : <Applicant hidesVisa={hide_visa} />);

/**
 * The list defaults to an empty one, so the card shows 0 while the form has no members. A press
 * hands the current list to the member screen as a route parameter.
 */
function Group() {
  const navigation = useNavigation<Navigation>();
  const { members = [] } = useFormValues('members');
  return (
    <View style={styles.group}>
      <Text weight="bold" accessibilityRole="header" style={styles.name}>
        {strings('GroupSub')}
      </Text>
      <PressableScale onPress={() => openRoute(navigation, 'GROUP_MEMBER', { group_members: members })} style={styles.members}>
        <Glyph name="people" size={28} color={THEME.LINK} />
        <View style={STYLES.flx1}>
          <Text weight="bold" style={styles.count}>
            {members.length}
          </Text>
          <Text style={styles.label}>{strings('Totalmembers')}</Text>
        </View>
        <Glyph name="chevron-forward" color={THEME.SUB_TITLE} />
      </PressableScale>
    </View>
  );
}

/** What the traveller enters with; nothing while no visa type is chosen. */
function visaLine({ visaType, visaOption }: Pick<FormValues, 'visaType' | 'visaOption'>, language: LanguageCode): string {
  // The order of the tests matters: without a type the line is empty even if an option is set.
  if (!visaType) return '';
  // An option from the set of existing visas is described by its own text, before the type's name
  // or code is considered.
  if (isVisaOptionIn(visaOption, exist_visa_options)) return visaOptionText(visaOption ?? {}, language);
  // Whether the option is an exemption is looked up in the table by its key, not read from the
  // chosen option itself.
  const isExempt = VISA_OPTIONS_ARRAY.some(({ key, is_exemption }) => is_exemption && key === visaOption?.key);
  // An exemption shows the name of its type. Another type with the code `AB` shows the translated
  // label followed by `: AB`.
  return isExempt ? (visaType.name ?? '') : `${strings('VisaType')}: ${visaType.code ?? ''}`;
}

function Applicant({ hidesVisa }: { hidesVisa?: boolean }) {
  const { language } = useHookLanguage();
  const { profile } = useForm();
  const { email } = useFormValues('email');
  // A group leader inside the profile goes before the profile itself. The empty object at the end
  // lets the reads below give undefined instead of throwing when there is no profile.
  const person: Omit<FormValues, 'key'> = profile?.groupLeader ?? profile ?? {};
  // An empty text here, whether hidden or without a type, also drops the line at the foot of the
  // card.
  const visa = hidesVisa ? '' : visaLine(person, language);
  const document = plainName(person.passportType, language);
  const nationality = nationalityName(person.nationality, language);
  // A missing surname or given name leaves no stray space, and with neither a single blank keeps
  // the line in place. The dots belong to the part that follows them: type `P`, number `X1` and
  // nationality `N` read `P · X1 · N`, and without the number `P · N`.
  return (
    <View style={styles.person}>
      <TransformImageView source={person.photo?.downloadUrl ? { uri: person.photo.downloadUrl } : IMAGES.PROFILE} style={styles.photo} />
      <Text weight="bold" accessibilityRole="header" style={styles.name}>
        {[person.surname, person.givenName].filter(Boolean).join(' ') || ' '}
      </Text>
      <Text style={styles.facts}>
        {document}
        {!!person.passportNumber && ' · '}
        <Text style={RobotoMonoBold}>{person.passportNumber}</Text>
        {!!nationality && ` · ${nationality}`}
      </Text>
      {!!email && <Text style={styles.facts}>{email}</Text>}
      {!!visa && <Text weight="bold">{visa}</Text>}
    </View>
  );
}

/**
 * In `members` the spreads stand first, so that the gap, margin and padding after them win. The
 * photo's radius is half of its side, which makes it round.
 */
const styles = StyleSheet.create({
  person: { alignItems: 'center', gap: 4, paddingTop: 16, paddingHorizontal: 24 },
  photo: { width: 100, height: 100, marginBottom: 4, borderRadius: 50, backgroundColor: THEME.BACKGROUND_IMAGE },
  // A long word breaks at the page's edge.
  name: { maxWidth: '100%', fontSize: THEME.FONT_H4, textAlign: 'center' },
  facts: { maxWidth: '100%', fontSize: THEME.FONT_P, textAlign: 'center', color: THEME.DARK_TEXT },
  group: { gap: 12, paddingTop: 16, paddingHorizontal: 12 },
  members: { ...STYLES.card, ...STYLES.rows, gap: 12, marginHorizontal: 0, padding: 16 },
  count: { fontSize: THEME.FONT_H2 },
  label: { fontSize: THEME.FONT_P, color: THEME.DARK_TEXT },
});
