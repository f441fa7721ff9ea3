import { StyleSheet, View } from 'react-native';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import type { Nothing } from '@/shared/domain/records/values';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { withCorrection } from '@/shared/domain/visas/otherPassport';
import { strings } from '@/shared/i18n/catalogue';
import { InfoComponent } from '@/shared/ui/texts/InfoComponent';
import { useIsOutdated } from './useIsOutdated';

interface OtherPassportNoteProps {
  record: TravellerDetail;
  /** The traveller's visa: the record itself, or the one that a declaration names. */
  visa: VisaMovement | Nothing;
}

/** Warns a traveller before the border that a record which was handed in names another passport than their profile does now. */
export const OtherPassportNote = ({ record, visa }: OtherPassportNoteProps) =>
  useIsOutdated(record) && (
    <View style={styles.note}>
      <InfoComponent type="WARNING" leftIcon="information-circle" text={withCorrection(strings('onlyForPassport'), visa)} />
    </View>
  );

const styles = StyleSheet.create({ note: { marginHorizontal: 12 } });
