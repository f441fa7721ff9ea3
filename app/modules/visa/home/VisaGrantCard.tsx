import { StyleSheet, View } from 'react-native';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { strings } from '@/shared/i18n/catalogue';
import { InfoComponent } from '@/shared/ui/texts/InfoComponent';
import { useIsFree, useOpening } from '../opening';
import { ListVisaOnlineCard } from '../list/ListVisaOnlineCard';

/** A granted visa. If it is free for a new declaration, a hint says so, or from which day on. */
export function VisaGrantCard({ item }: { item: VisaMovement }) {
  const opening = useOpening(item.intendedDateOfEntryKey);
  return (
    <>
      {useIsFree(item) && (
        <View style={styles.note}>
          <InfoComponent type="NOTE" leftIcon="information-circle" text={opening ?? strings('yourVisaIsNowAvailableWhenSubmittingEArrivalForm')} />
        </View>
      )}
      <ListVisaOnlineCard item={item} title={strings('dravelin')} />
    </>
  );
}

const styles = StyleSheet.create({ note: { marginTop: 12, marginHorizontal: 12 } });
