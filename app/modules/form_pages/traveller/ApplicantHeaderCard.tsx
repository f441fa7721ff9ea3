/*
 * Shows who a form is for, as a row that opens the member list for a group, or as a card with
 * photo, name, passport facts and visa for one traveller. The exported component only picks
 * between the two by the form's isGroup. The group row reads its members from the form values,
 * while the traveller card takes the person from the form's profile and just the e-mail from the
 * form values.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet, View } from 'react-native';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { useForm, useFormValues } from '@/app/modules/form';
import { useVisaTypeName } from '@/app/modules/visa';
import { fullName, nationalityName, plainName } from '@/shared/domain/travellers/travellerNames';
import { exist_visa_options, isVisaOptionIn } from '@/shared/domain/visas/visaOptionSets';
import { VISA_OPTIONS_ARRAY, visaOptionText } from '@/shared/domain/visas/visaOptions';
import { type LanguageCode, strings, withColon } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { type Navigation, openRoute } from '@/shared/routes';
import { RobotoMonoBold } from '@/shared/ui/fonts/fonts';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { IMAGES } from '@/shared/ui/pictures/images';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';

/** The name of the form's traveller or group, at the head of the form's pages. */
export const ApplicantHeaderCard = ({ hide_visa }: { hide_visa?: boolean }) => (useForm().isGroup ? <Group /> : <Applicant hidesVisa={hide_visa} />);

function Group() {
  const navigation = useNavigation<Navigation>();
  // The empty default lets the count show 0 and gives the route a list even before the form has
  // members.
  const { members = [] } = useFormValues('members');
  return (
    <View style={styles.members}>
      <Glyph name="people" size={28} color={THEME.LINK} />
      <View style={STYLES.flx1}>
        <Text weight="bold" accessibilityRole="header" style={styles.name}>
          {strings('GroupSub')}
        </Text>
        <Text style={styles.facts}>{strings('Totalmembers')}</Text>
      </View>
      <Text weight="bold" style={styles.count}>
        {members.length}
      </Text>
      <Glyph name="chevron-forward" color={THEME.SUB_TITLE} />
      {/* The heading stays outside the button: inside, it would become a part of the button's name. */}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${strings('GroupSub')} ${strings('Totalmembers')} ${members.length}`}
        onPress={() => openRoute(navigation, 'GROUP_MEMBER', { group_members: members })}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

/** The visa with which the traveller enters; empty while no visa type is chosen. */
function useVisaLine({ visaType, visaOption }: Pick<FormValues, 'visaType' | 'visaOption'>, language: LanguageCode): string {
  // The hook has to run before the early return below, because React needs the same hooks in the
  // same order on each render, with or without a visa type.
  const name = useVisaTypeName(visaType);
  if (!visaType) return '';
  // This test comes first, so an option from this set is described by its own text and the visa
  // type's name or code isn't used.
  if (isVisaOptionIn(visaOption, exist_visa_options)) return visaOptionText(visaOption ?? {}, language);
  const isExempt = VISA_OPTIONS_ARRAY.some(({ key, is_exemption }) => is_exemption && key === visaOption?.key);
  // An exemption shows the bare name of the type. Any other visa shows a label and the code: a
  // type with the code "X1" gives the "VisaType" label followed by X1, and a type without a code
  // leaves the label alone.
  return isExempt ? name : `${withColon(strings('VisaType'))}${visaType.code ?? ''}`;
}

function Applicant({ hidesVisa }: { hidesVisa?: boolean }) {
  const { language } = useHookLanguage();
  const { profile } = useForm();
  const { email } = useFormValues('email');
  // A group profile is represented by its leader, and a single profile by itself. Without a
  // profile the empty object makes each fact undefined, so the card still renders, with the
  // placeholder picture and a blank name.
  const person: Omit<FormValues, 'key'> = profile?.groupLeader ?? profile ?? {};
  // Passing an empty object instead of skipping the call keeps the hook order stable. It has no
  // visa type, so the result is an empty string and the visa line is left out.
  const visa = useVisaLine(hidesVisa ? {} : person, language);
  const document = plainName(person.passportType, language);
  const nationality = nationalityName(person.nationality, language);
  // An empty name also takes away the header role below, so that screen readers don't announce a
  // heading without text.
  const name = fullName(person);
  return (
    <View style={styles.person}>
      <TransformImageView source={person.photo?.downloadUrl ? { uri: person.photo.downloadUrl } : IMAGES.PROFILE} style={styles.photo} />
      <View style={STYLES.flx1}>
        {/* An empty name keeps the height of the line while the traveller is being read. */}
        <Text weight="bold" accessibilityRole={name ? 'header' : undefined} style={styles.name}>
          {name || ' '}
        </Text>
        <Text style={styles.facts}>
          {document}
          {!!person.passportNumber && ' · '}
          <Text style={RobotoMonoBold}>{person.passportNumber}</Text>
          {!!nationality && ` · ${nationality}`}
          {!!email && ` · ${email}`}
        </Text>
        {!!visa && (
          <Text weight="bold" style={styles.visa}>
            {visa}
          </Text>
        )}
      </View>
    </View>
  );
}

/**
 * The radius of the photo is half its side, 24 of 48, which makes it a circle.
 */
const styles = StyleSheet.create({
  person: { ...STYLES.rows, gap: 12, paddingTop: 12, paddingHorizontal: 16 },
  photo: { width: 48, height: 48, borderRadius: 24, backgroundColor: THEME.BACKGROUND_IMAGE },
  name: { fontSize: THEME.FONT_H6 },
  facts: { fontSize: THEME.FONT_P, color: THEME.DARK_TEXT },
  visa: { fontSize: THEME.FONT_P },
  members: { ...STYLES.card, ...STYLES.rows, gap: 12, marginTop: 12, paddingVertical: 12, paddingHorizontal: 16 },
  count: { fontSize: THEME.FONT_H3 },
});
