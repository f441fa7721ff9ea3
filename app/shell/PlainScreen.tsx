import { useNavigation, useRoute } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '@/shared/routes';
import { ArrowBackHeader } from '@/shared/ui/headers/ArrowBackHeader';
import { THEME } from '@/shared/ui/theme/theme';

/** "DETAIL_PROFILE_INFO" becomes "Detail profile info". */
const titleOf = (route: string) => {
  const words = route.replaceAll('_', ' ').toLowerCase();
  return words.charAt(0).toUpperCase() + words.slice(1);
};

/** Shown in place of a screen that isn't loaded yet: its title, a back button, and the reason why the screen is missing. */
export function PlainScreen({ children }: PropsWithChildren) {
  const { name } = useRoute();
  const navigation = useNavigation<Navigation>();
  return (
    <View style={styles.page}>
      <ArrowBackHeader title={titleOf(name)} goBack={navigation.canGoBack() ? navigation.goBack : undefined} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: THEME.WHITE } });
