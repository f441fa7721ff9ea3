import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getVisaStatusText } from '@/shared/domain/statuses/statusLabels';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { ModalHeader } from '@/shared/ui/headers/ModalHeader';
import { STYLES } from '@/shared/ui/theme/styles';
import { StatusChip } from '@/shared/ui/texts/StatusChip';
import { getVisaStatusColor } from '@/shared/ui/theme/statusColors';
import { VisaCardViewShot } from '../VisaCardViewShot';

/** The route "VISA_FOUND_MODAL": shows an application that was found and how far it has come, and lets the person keep it. */
export function VisaFoundScreen() {
  const { goBack } = useNavigation<Navigation>();
  // After the browser has reloaded the page, the parameters are gone.
  const { params } = useRoute<RouteProp<Partial<RouteParameters>, 'VISA_FOUND_MODAL'>>();
  return (
    <View style={STYLES.containerPrimary}>
      <ModalHeader title={strings('visaConfirmation')} right_text={strings('done')} goBack={goBack} />
      {params?.data && (
        <ScrollView contentContainerStyle={styles.page}>
          <StatusChip text={getVisaStatusText(params.data.status)} color={getVisaStatusColor(params.data.status)} />
          <VisaCardViewShot data={params.data} />
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { alignItems: 'center', gap: 12, padding: 16 } });
