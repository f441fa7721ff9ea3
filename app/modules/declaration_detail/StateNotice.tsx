import { StyleSheet, View } from 'react-native';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { getArrivalStatusText } from '@/shared/domain/statuses/statusLabels';
import { isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { strings } from '@/shared/i18n/catalogue';
import { InfoComponent } from '@/shared/ui/texts/InfoComponent';

/** Says why there is no code for the border. */
export function StateNotice({ data, expire }: { data: ArrivalMovement; expire: boolean }) {
  const isInReview = isOneOf(data.status, STATUS_OBJ_V2.IN_REVIEW);
  const state = expire ? strings('Expired') : getArrivalStatusText(data.status);
  return (
    <View style={styles.box}>
      <InfoComponent
        type={isInReview && !expire ? 'INFO' : 'WARNING'}
        leftIcon="information-circle"
        text={isInReview && !expire ? `${state}. ${strings('codeAfterVisa')}` : state}
      />
    </View>
  );
}

const styles = StyleSheet.create({ box: { paddingHorizontal: 12 } });
