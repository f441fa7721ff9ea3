import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { StatusBar } from 'expo-status-bar';
import { useOrientation } from '@/shared/ui/OrientationProvider';
import { SafeArea } from '@/shared/ui/SafeArea';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';

interface WelcomePageProps {
  welcome: string;
  name: string;
  points: readonly { title: string; description: string }[];
  /** Follows the points. */
  children?: ReactNode;
  /** Stays in reach below them. */
  foot: ReactNode;
}

/** Greets a person with what the application does for them. */
export function WelcomePage({ welcome, name, points, children, foot }: WelcomePageProps) {
  const { isTablet, ipadPadding } = useOrientation();
  return (
    <View style={STYLES.containerWhite}>
      <StatusBar style="dark" />
      <SafeArea edges="safeTop" />
      <ScrollView showsVerticalScrollIndicator={false} bounces={false} contentContainerStyle={[styles.content, isTablet && { paddingHorizontal: ipadPadding }]}>
        <View accessibilityRole="header">
          <Text weight="bold" style={styles.welcome}>
            {welcome}
          </Text>
          <Text weight="bold" style={styles.name}>
            {name}
          </Text>
        </View>
        {points.map(({ title, description }, index) => (
          <View key={title} style={styles.point}>
            <Text weight="bold" style={styles.number}>
              {index + 1}
            </Text>
            <View style={styles.texts}>
              <Text weight="bold" style={styles.title}>
                {title}
              </Text>
              <Text style={styles.description}>{description}</Text>
            </View>
          </View>
        ))}
        {children}
      </ScrollView>
      {foot}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 24, paddingVertical: 32, paddingHorizontal: 24 },
  welcome: { fontSize: THEME.FONT_H4, color: THEME.SUB_TEXT },
  name: { fontSize: THEME.FONT_H1 },
  point: { flexDirection: 'row', gap: 16 },
  number: { width: 28, fontSize: THEME.FONT_H1, color: THEME.LINK, textAlign: 'center' },
  texts: { flex: 1, gap: 4, paddingTop: 8 },
  title: { fontSize: THEME.FONT_H5 },
  description: { fontSize: THEME.FONT, color: THEME.DARK_TEXT },
});
