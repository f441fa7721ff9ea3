/*
 * Shows the issue date, the expiry date and, if there is one, the photo of a visa, all taken from
 * the arrival record by `existingVisa`. The screen draws it only when `visaBlock` answers
 * "existing".
 */
import { StyleSheet, View } from 'react-native';
import { FilesInput } from '@/app/modules/attachments';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { DetailInfoRow } from '@/shared/ui/texts/DetailInfoRow';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { toSQLDateV2 } from '@/shared/utilities/dateTexts';
import { existingVisa } from './declarationState';

/** The visa that the traveller had before. */
export function ExistingVisa({ data }: { data: ArrivalMovement }) {
  // The date function wants a yes or no for Khmer and not a language code. Reading it from the
  // hook draws the dates again when the language changes.
  const isKhmer = useHookLanguage().language === 'kh';
  const { issued, expires, photo } = existingVisa(data);
  // A date that gives no text is shown as "Unknown" in the current language, so neither row is
  // left blank.
  const day = (value: unknown) => toSQLDateV2(value, isKhmer) || strings('Unknown');
  // The expiry date is the last row only when no photo follows, which is why `isLast` depends on
  // the photo.
  return (
    <View style={[STYLES.section, styles.flush]}>
      <DetailInfoRow title={strings('VisaIssuedDate')} value={day(issued)} />
      <DetailInfoRow title={strings('VisaExpiryDate')} value={day(expires)} isLast={!photo} />
      {photo && (
        <>
          <Text style={styles.photoLabel}>{strings('visaPhoto')}</Text>
          <FilesInput img={photo} label={strings('visaPhoto')} />
        </>
      )}
    </View>
  );
}

/**
 * Has to come after the shared section style to cancel its top margin. The page already puts a gap
 * of 16 between its parts.
 */
const styles = StyleSheet.create({
  flush: { marginTop: 0 },
  photoLabel: { marginTop: 12, marginHorizontal: 16, fontSize: THEME.FONT_P, color: THEME.DARK_BLUE_LABEL },
});
