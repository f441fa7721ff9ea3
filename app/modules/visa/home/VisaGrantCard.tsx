import { StyleSheet, View } from 'react-native';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { strings } from '@/shared/i18n/catalogue';
import { InfoComponent } from '@/shared/ui/texts/InfoComponent';
import { useIsFree } from '../opening';
import { ListVisaOnlineCard } from '../list/ListVisaOnlineCard';

/** A granted visa, with a hint if it can be used for a new declaration. */
export const VisaGrantCard = ({ item }: { item: VisaMovement }) => (
  <>
    {useIsFree(item) && (
      <View style={styles.note}>
        <InfoComponent type="NOTE" leftIcon="information-circle" text={strings('yourVisaIsNowAvailableWhenSubmittingEArrivalForm')} />
      </View>
    )}
    <ListVisaOnlineCard item={item} title={strings('dravelin')} />
  </>
);

const styles = StyleSheet.create({ note: { marginTop: 12, marginHorizontal: 12 } });
