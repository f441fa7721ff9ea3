/*
 * Lays out a greeting page: a picture with the welcome and the name on top, a white sheet with
 * numbered points that overlaps it, and a fixed foot. The picture and the sheet scroll together,
 * whereas the foot comes after the ScrollView and so keeps its place. The page padding steers both
 * the side margins and the choice of larger type. Skyline works out the height of the picture from
 * the window, and CORNER ties its lower edge to the sheet.
 */
import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { IMAGES } from '@/shared/ui/pictures/images';
import { Picture } from '@/shared/ui/pictures/Picture';
import { usePageTitle } from '@/shared/ui/headers/usePageTitle';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';

interface WelcomePageProps {
  welcome: string;
  name: string;
  /**
   * The title also serves as the React key of its row, so no two points may share one. The order
   * of the array gives the numbers, beginning at 1.
   */
  points: readonly { title: string; description: string }[];
  /** Shown below the points. */
  children?: ReactNode;
  /** Stays in sight at the foot of the page while the rest scrolls. */
  foot: ReactNode;
}

/** Greets a person with what the app does for them. */
export function WelcomePage({ welcome, name, points, children, foot }: WelcomePageProps) {
  const padding = usePagePadding();
  // Any page padding at all counts as a wide screen and switches on the large styles. These come
  // later in each style array, so they replace only the font size and keep the colour. The 24 at
  // the sides is added to the padding: 0 gives 24, and 100 gives 124.
  const isWide = padding > 0;
  // The title of the page joins both parts, which the header shows as two separate texts.
  usePageTitle(`${welcome} ${name}`);
  return (
    <View style={STYLES.containerWhite}>
      <StatusBar style="light" />
      <ScrollView showsVerticalScrollIndicator={false} bounces={false} contentContainerStyle={styles.page}>
        <SafeArea edges="safeTop" style={styles.sky}>
          <Skyline>
            <View accessibilityRole="header" style={{ paddingHorizontal: 24 + padding }}>
              <Text weight="bold" style={[styles.welcome, isWide && styles.largeWelcome]}>
                {welcome}
              </Text>
              <Text weight="bold" style={[styles.name, isWide && styles.largeName]}>
                {name}
              </Text>
            </View>
          </Skyline>
        </SafeArea>
        <View style={[styles.sheet, { paddingHorizontal: 24 + padding }]}>
          {points.map(({ title, description }, index) => (
            <View key={title} style={styles.point}>
              <View style={styles.place}>
                <Text weight="bold" style={styles.number}>
                  {index + 1}
                </Text>
              </View>
              <View style={styles.texts}>
                <Text weight="bold" style={[styles.title, isWide && styles.largeTitle]}>
                  {title}
                </Text>
                <Text style={[styles.description, isWide && styles.largeDescription]}>{description}</Text>
              </View>
            </View>
          ))}
          {children}
        </View>
      </ScrollView>
      {foot}
    </View>
  );
}

/** The picture is twice as wide as it is high. Where it would take too much of the screen, only its lower part shows. */
function Skyline({ children }: { children: ReactNode }) {
  // The hook renders again when the window changes, so turning the device works out the height
  // anew.
  const { width, height } = useWindowDimensions();
  // This is the height at which the entire picture fits the width. In a window of 400 by 800 it is
  // 200, below the limit of 320, and is used as it is. In one of 1000 by 800 it is 500, above 320,
  // so the height becomes 300; "cover" still scales the picture to the full width, and the
  // position "bottom" cuts off its upper 200. The picture is laid absolutely and comes before the
  // children, so the greeting is drawn over it.
  const whole = width / 2;
  return (
    <View style={[styles.skyline, { height: whole < 0.4 * height ? whole : 0.6 * whole }]}>
      <Picture alt="" source={IMAGES.VISA_SECTION} contentFit="cover" contentPosition="bottom" style={StyleSheet.absoluteFill} />
      {children}
    </View>
  );
}

/** The white sheet covers the lower edge of the picture with its round corners. */
const CORNER = 24;

/**
 * CORNER has to stay the same in three places: the sheet moves up by it, its upper corners are
 * rounded by it, and the skyline keeps that much padding so that the greeting is centred in the
 * part that remains visible. On a tall screen both flexGrow values stretch the sheet down to the
 * foot, and the points spread evenly over the spare height, at least 20 apart.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  // Continues the colour of the picture's sky.
  sky: { backgroundColor: '#0a2a66' },
  skyline: { justifyContent: 'center', paddingBottom: CORNER },
  welcome: { fontSize: THEME.FONT_H4, color: THEME.WHITE },
  largeWelcome: { fontSize: THEME.FONT_H2 },
  name: { fontSize: THEME.FONT_H1, color: THEME.WHITE },
  largeName: { fontSize: 52 },
  sheet: {
    flexGrow: 1,
    justifyContent: 'space-evenly',
    gap: 20,
    marginTop: -CORNER,
    paddingVertical: 24,
    borderTopLeftRadius: CORNER,
    borderTopRightRadius: CORNER,
    backgroundColor: THEME.WHITE,
  },
  point: { flexDirection: 'row', gap: 16 },
  place: { ...STYLES.center, width: 52, height: 52, borderRadius: 26, backgroundColor: THEME.LIGHT_BLUE },
  number: { fontSize: THEME.FONT_H2, color: THEME.BLUE_LABEL },
  texts: { flex: 1, gap: 4 },
  title: { fontSize: THEME.FONT_H5 },
  largeTitle: { fontSize: THEME.FONT_H3 },
  description: { fontSize: THEME.FONT, color: THEME.DARK_TEXT },
  largeDescription: { fontSize: THEME.FONT_H5 },
});
