/*
 * Shows the status of a visa as a coloured chip beside its label, then whatever the caller passes
 * as children, then the terms. The numbered remarks appear just while the application is in
 * review, whereas the link to the complete terms is there in any status. The caller needs to pass
 * no more of the record than its status.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { getVisaStatusText } from '@/shared/domain/statuses/statusLabels';
import { isInReview } from '@/shared/domain/visas/visaProgress';
import { strings } from '@/shared/i18n/catalogue';
import { StatusChip } from '@/shared/ui/texts/StatusChip';
import { getVisaStatusColor } from '@/shared/ui/theme/statusColors';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { VisaRemarks, VisaTermsLink } from './VisaTerms';

/** The status of an application, with the terms under which it was made. The children say what to do next. */
export const VisaStatus = ({ visa, children }: PropsWithChildren<{ visa: Pick<VisaMovement, 'status'> }>) => (
  <View style={[STYLES.section, styles.card]}>
    <View style={styles.status}>
      <Text weight="bold" subheading style={styles.label}>
        {strings('visaStatus')}
      </Text>
      <StatusChip text={getVisaStatusText(visa.status)} color={getVisaStatusColor(visa.status)} />
    </View>
    {children}
    {isInReview(visa) && <VisaRemarks />}
    <VisaTermsLink />
  </View>
);

/**
 * The card style comes after STYLES.section in the style array, so its margin and padding win over
 * the shared ones.
 */
const styles = StyleSheet.create({
  card: { gap: 12, marginTop: 0, padding: 16 },
  status: { ...STYLES.rows, gap: 8 },
  label: { flex: 1, fontSize: THEME.FONT_H5 },
});
