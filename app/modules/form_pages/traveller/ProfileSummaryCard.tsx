/*
 * Condenses the form's profile into a small card with a photo, a name and one line that joins
 * passport and nationality. It takes its data from the form context and renders nothing until a
 * profile is there.
 */
import { StyleSheet, View } from 'react-native';
import { useForm } from '@/app/modules/form';
import { fullName, nationalityName, plainName } from '@/shared/domain/travellers/travellerNames';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { IMAGES } from '@/shared/ui/pictures/images';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';

/** The traveller for whom something is being chosen, in two lines. The nationality is highlighted if the traveller needs no visa because of it. */
export function ProfileSummaryCard({ isVisaException }: { isVisaException?: boolean }) {
  const { language } = useHookLanguage();
  const { profile } = useForm();
  // This return has to stay below the hooks, which must run on each render.
  if (!profile) return null;
  const { photo, nationality } = profile.groupLeader ?? profile;
  // Dropping empty parts before joining avoids a stray colon: a type "Passport" and the number
  // "AB1" give "Passport: AB1", while the number alone gives "AB1". The dash further down is
  // likewise added only if both passport and nationality have text.
  const passport = [plainName(profile.passportType, language), profile.passportNumber].filter(Boolean).join(': ');
  const nationalityText = nationalityName(nationality, language);
  return (
    <View style={styles.card}>
      <TransformImageView source={photo?.downloadUrl ? { uri: photo.downloadUrl } : IMAGES.PROFILE} size="400" style={styles.photo} />
      <View style={STYLES.flx1}>
        <Text weight="bold">{fullName(profile.groupLeader ?? profile)}</Text>
        <Text style={styles.passport}>
          {passport && nationalityText ? `${passport} - ` : passport}
          <Text style={isVisaException && styles.exempt}>{nationalityText}</Text>
        </Text>
      </View>
    </View>
  );
}

/**
 * A radius of 22 is just over half of 43, so the photo is round.
 */
const styles = StyleSheet.create({
  card: { ...STYLES.rows, gap: 12, paddingHorizontal: 16, paddingBottom: 12, borderBottomWidth: 1, borderBottomColor: THEME.BORDER_COLOR },
  photo: { width: 43, height: 43, borderRadius: 22, backgroundColor: THEME.BACKGROUND_IMAGE },
  passport: { fontSize: THEME.FONT_P, color: THEME.DARK_TEXT },
  exempt: { color: THEME.PRIMARY },
});
