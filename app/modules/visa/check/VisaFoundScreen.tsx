import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { ModalHeader } from '@/shared/ui/headers/ModalHeader';
import { STYLES } from '@/shared/ui/theme/styles';
import { VisaCardViewShot } from '../VisaCardViewShot';

/** The route "VISA_FOUND_MODAL": a visa that was found, to show and to keep. */
export function VisaFoundScreen() {
  const { goBack } = useNavigation<Navigation>();
  // A browser that loads the page again has forgotten the visa.
  const { params } = useRoute<RouteProp<Partial<RouteParameters>, 'VISA_FOUND_MODAL'>>();
  return (
    <View style={STYLES.containerPrimary}>
      <ModalHeader title={strings('visaConfirmation')} right_text={strings('done')} goBack={goBack} />
      <ScrollView contentContainerStyle={styles.page}>{params?.data && <VisaCardViewShot data={params.data} />}</ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { padding: 16 } });
