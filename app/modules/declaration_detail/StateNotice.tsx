import { StyleSheet, View } from 'react-native';
import { counterText } from '@/app/modules/visa';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { getArrivalStatusText } from '@/shared/domain/statuses/statusLabels';
import { isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { strings } from '@/shared/i18n/catalogue';
import { InfoComponent } from '@/shared/ui/texts/InfoComponent';

interface StateNoticeProps {
  data: ArrivalMovement;
  expire: boolean;
  /** The application, if its visa is issued at the Visa on Arrival counter. */
  counterVisa: VisaMovement | null;
}

/** Says why there is no code for the border. */
export function StateNotice({ data, expire, counterVisa }: StateNoticeProps) {
  const state = expire ? strings('Expired') : getArrivalStatusText(data.status);
  const isInReview = !expire && isOneOf(data.status, STATUS_OBJ_V2.IN_REVIEW);
  const isRefused = !expire && isOneOf(data.status, STATUS_OBJ_V2.REJECTED);
  const wayOn = isInReview ? (counterVisa ? counterText(counterVisa) : strings('codeAfterVisa')) : isRefused ? strings('visaRefusedChoose') : '';
  return (
    <View style={styles.box}>
      <InfoComponent type={isInReview ? 'INFO' : 'WARNING'} leftIcon="information-circle" text={[state, wayOn].filter(Boolean).join('\n')} />
    </View>
  );
}

const styles = StyleSheet.create({ box: { paddingHorizontal: 12 } });
