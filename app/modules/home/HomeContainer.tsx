import { StyleSheet, View } from 'react-native';
import { useEdition } from '@/services/edition/current';
import { SafeArea } from '@/shared/ui/SafeArea';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import { useLiveSession } from './useLiveSession';

export function HomeContainer() {
  useLiveSession(useEdition());
  return (
    <View style={STYLES.containerWhite}>
      <SafeArea edges="safeTop" />
      <Text accessibilityRole="header" weight="bold" style={styles.title}>
        Orvanta
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: THEME.FONT_H4, color: THEME.TEXT, padding: THEME.BODY_HORIZONTAL },
});
