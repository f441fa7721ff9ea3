import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { ModalHeader } from '@/shared/ui/headers/ModalHeader';
import { STYLES } from '@/shared/ui/theme/styles';
import { VisaCardViewShot } from '../VisaCardViewShot';

/** The route "VISA_FOUND_MODAL": shows a visa that was found, and lets the person keep it. */
export function VisaFoundScreen() {
  const { goBack } = useNavigation<Navigation>();
  // After the browser has reloaded the page, the parameters are gone.
  const { params } = useRoute<RouteProp<Partial<RouteParameters>, 'VISA_FOUND_MODAL'>>();
  return (
    <View style={STYLES.containerPrimary}>
      <ModalHeader title={strings('visaConfirmation')} right_text={strings('done')} goBack={goBack} />
      <ScrollView contentContainerStyle={styles.page}>{params?.data && <VisaCardViewShot data={params.data} />}</ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { padding: 16 } });
