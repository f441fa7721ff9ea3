import { StyleSheet, View } from 'react-native';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Nothing } from '@/shared/domain/records/values';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { getArrivalStatusText } from '@/shared/domain/statuses/statusLabels';
import { isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { isPaidInForm } from '@/shared/domain/visas/visaOptionSets';
import { isDraft } from '@/shared/domain/visas/visaProgress';
import { strings } from '@/shared/i18n/catalogue';
import { InfoComponent } from '@/shared/ui/texts/InfoComponent';

interface StateNoticeProps {
  data: ArrivalMovement;
  application: VisaMovement | Nothing;
  expire: boolean;
  /** Whether the card with the code stands below all the same. */
  hasCode: boolean;
  /** Whether the traveller has landed. */
  isCounter: boolean;
}

const { IN_REVIEW, PENDING, REJECTED } = STATUS_OBJ_V2;

/** Says why there is no code for the border, or why the code isn't valid yet, and what the traveller can do. */
export function StateNotice({ data: { status }, application, expire, hasCode, isCounter }: StateNoticeProps) {
  const isInReview = !expire && isOneOf(status, IN_REVIEW);
  const isUnpaid = isOneOf(status, PENDING) && application && isDraft(application) && isPaidInForm(application);
  const wayOn = isInReview
    ? strings(hasCode ? 'codeValidAfterVisa' : isCounter ? 'directionDescription2' : 'codeAfterVisa')
    : isOneOf(status, REJECTED)
      ? strings('visaRefusedChoose')
      : isUnpaid && strings('PaymentNotReceivedDes');
  const lines = expire ? [strings('Expired')] : [getArrivalStatusText(status), wayOn];
  return (
    <View style={styles.box}>
      <InfoComponent type={isInReview ? 'INFO' : 'WARNING'} leftIcon="information-circle" text={lines.filter(Boolean).join('\n')} />
    </View>
  );
}

const styles = StyleSheet.create({ box: { paddingHorizontal: 12 } });
