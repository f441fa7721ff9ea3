import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { MyEArrivalDeclarationsSection, MyEArrivalDraftsSection } from '@/app/modules/declaration_lists';
import { MyGrantedVisaSection, MyVisaDraftsSection, MyVisaInReviewsSection, useSubscribeVisaOnline } from '@/app/modules/visa';
import { isAtCounter, ownAccountOf } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { useEdition } from '@/shared/edition';
import { strings } from '@/shared/i18n/catalogue';
import { InfoComponent } from '@/shared/ui/texts/InfoComponent';
import { useRoomStore } from '@/storage/store';
import { useHookSnapshotCamArrivalMovement } from '@/storage/sync/useSnapshotBackground';
import { InfoCard } from './InfoCard';
import { PaymentInvoice } from './PaymentInvoice';

/** The traveller's own records, the most urgent first. `onRead` is told whether they have been read, so that the cards below can wait and nothing jumps. */
export function HomeRecords({ onRead }: { onRead: (isRead: boolean) => void }) {
  const isMainland = useEdition() === 'mainland';
  const config = useAuthStore((state) => state.config);
  const isFull = useRoomStore((state) => state.isFull);
  useHookSnapshotCamArrivalMovement(useAuthStore(ownAccountOf));
  // Nobody applies for a visa in the network of an airport, which is only for declarations.
  const hasVisas = !useAuthStore(isAtCounter) && !config?.disable_visa_online;
  // The device answers queries in their order. The sections below have asked earlier, so when this query is answered, theirs are too.
  const isRead = useSubscribeVisaOnline({}, 1) !== undefined;
  useLayoutEffect(() => onRead(isRead), [onRead, isRead]);

  return (
    <>
      {isFull && (
        <View style={styles.notice}>
          <InfoComponent type="WARNING" leftIcon="information-circle" text={strings('deviceFull')} />
        </View>
      )}
      {Boolean(config?.homeScreenMessage) && <InfoCard />}
      {isMainland && hasVisas && (
        <MyVisaInReviewsSection>
          <InfoCard kind="visa_announcement" />
        </MyVisaInReviewsSection>
      )}
      <MyEArrivalDraftsSection />
      {hasVisas && <MyVisaDraftsSection>{isMainland ? undefined : (newest) => <PaymentInvoice application={newest} />}</MyVisaDraftsSection>}
      <MyEArrivalDeclarationsSection />
      {isMainland && hasVisas && <MyGrantedVisaSection />}
    </>
  );
}

const styles = StyleSheet.create({ notice: { marginTop: 12, marginHorizontal: 12 } });
