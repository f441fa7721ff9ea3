/*
 * Shows two separate cards about a traveller's visa: the state of the application that belongs to
 * a declaration, and the dates and photo of a visa held before. The first takes the terms from a
 * query and leaves opening the full conditions to its caller. The second gets its values from
 * existingVisa and only formats them. Both follow the language chosen in the app.
 */
import { StyleSheet, View } from 'react-native';
import { FilesInput } from '@/app/modules/attachments';
import { useVisaTermConditions } from '@/services/queries';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { getVisaStatusText } from '@/shared/domain/statusLabels';
import { isOneOf, VISA_STATUS_OBJ } from '@/shared/domain/statuses';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { DetailInfoRow } from '@/shared/ui/DetailInfoRow';
import { PressableScale } from '@/shared/ui/PressableScale';
import { getVisaStatusColor } from '@/shared/ui/statusColors';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import { toSQLDateV2 } from '@/shared/utilities/dateTexts';
import { existingVisa } from './declarationState';

/** How the visa application of a declaration goes, and on which terms it was made. */
export function VisaStatus({ visa, onTerms }: { visa: VisaMovement; onTerms: () => void }) {
  const { language } = useHookLanguage();
  // Until the query has an answer there is no data, and the empty list lets the card appear
  // without terms.
  const { data: terms = [] } = useVisaTermConditions();
  // The numbered terms are listed only while the visa has the REVIEW status. Each is read from the
  // field of the current language, such as description_kh, and falls back to English when that is
  // empty. The link below is there in every status.
  return (
    <View style={[STYLES.section, styles.flush, styles.card]}>
      <View style={styles.status}>
        <Text style={styles.label}>{`${strings('visaStatus')}:`}</Text>
        <Text weight="bold" style={[styles.value, { color: getVisaStatusColor(visa.status) }]}>
          {getVisaStatusText(visa.status)}
        </Text>
      </View>
      {isOneOf(visa.status, VISA_STATUS_OBJ.REVIEW) &&
        terms.map((term, index) => (
          <View key={term.key} style={styles.term}>
            <Text weight="bold">{`${index + 1}.`}</Text>
            <Text style={STYLES.flx1}>{term[`description_${language}`] || term.description_en}</Text>
          </View>
        ))}
      <PressableScale accessibilityRole="link" onPress={onTerms} style={styles.link}>
        <Text style={styles.linkText}>{strings('LearnmoreaboutTermandConditions')}</Text>
      </PressableScale>
    </View>
  );
}

/** The visa that the traveller had before. */
export function ExistingVisa({ data }: { data: ArrivalMovement }) {
  const isKhmer = useHookLanguage().language === 'kh';
  const { issued, expires, photo } = existingVisa(data);
  // A date that gives no text is shown as unknown, so neither row is left blank.
  const day = (value: unknown) => toSQLDateV2(value, isKhmer) || strings('Unknown');
  // The expiry date closes the list only when no photo follows it.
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
 * flush and card stand after STYLES.section where they are used, so they override its spacing.
 */
const styles = StyleSheet.create({
  flush: { marginTop: 0 },
  card: { gap: 8, padding: 16 },
  status: { ...STYLES.rows, gap: 8 },
  label: { flex: 1, fontSize: THEME.FONT_H5 },
  value: { fontSize: THEME.FONT_H5 },
  term: { flexDirection: 'row', gap: 8 },
  link: { minHeight: 44, justifyContent: 'center' },
  linkText: { color: THEME.LINK },
  photoLabel: { marginTop: 12, marginHorizontal: 16, fontSize: THEME.FONT_P, color: THEME.DARK_BLUE_LABEL },
});
