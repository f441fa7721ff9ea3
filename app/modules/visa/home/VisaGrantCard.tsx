import { StyleSheet, View } from 'react-native';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { strings } from '@/shared/i18n/catalogue';
import { InfoComponent } from '@/shared/ui/texts/InfoComponent';
import { useOpening, useUndeclared } from '../opening';
import { ListVisaOnlineCard } from '../list/ListVisaOnlineCard';

/** A granted visa. As long as its arrival isn't declared, a hint says that this can be done, or from which day on. */
export function VisaGrantCard({ item }: { item: VisaMovement }) {
  const opening = useOpening(item.intendedDateOfEntryKey);
  return (
    <>
      {useUndeclared(item).isUndeclared && (
        <View style={styles.note}>
          <InfoComponent type="NOTE" leftIcon="information-circle" text={opening ?? strings('yourVisaIsNowAvailableWhenSubmittingEArrivalForm')} />
        </View>
      )}
      <ListVisaOnlineCard item={item} title={strings('dravelin')} />
    </>
  );
}

const styles = StyleSheet.create({ note: { marginTop: 12, marginHorizontal: 12 } });
