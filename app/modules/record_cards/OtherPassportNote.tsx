import { StyleSheet, View } from 'react-native';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { strings } from '@/shared/i18n/catalogue';
import { InfoComponent } from '@/shared/ui/texts/InfoComponent';
import { useIsOutdated } from './useIsOutdated';

/** Warns a traveller before the border that a record which was handed in names another passport than their profile does now. */
export const OtherPassportNote = ({ record }: { record: TravellerDetail }) =>
  useIsOutdated(record) && (
    <View style={styles.note}>
      <InfoComponent type="WARNING" leftIcon="information-circle" text={strings('onlyForPassport')} />
    </View>
  );

const styles = StyleSheet.create({ note: { marginHorizontal: 12 } });
