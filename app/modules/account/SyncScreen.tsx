/*
 * Draws the page that someone sees while the first data arrive: four numbered points, a link to
 * the terms, and a foot with a progress bar and one button. It holds no state of its own, so
 * whoever renders it decides through the props when the button opens and what the hint says. The
 * button and the bar follow different props: loading locks the button, while progress alone
 * decides whether the bar is there. WelcomePage lays out everything, and the foot is handed to it
 * apart from the scrolling content.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { ActivityButton } from '@/shared/ui/buttons/ActivityButton';
import { tell } from '@/shared/ui/headers/tellTitle';
import { moving, MovingView } from '@/shared/ui/motion/moving';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { WelcomePage } from './WelcomePage';

interface SyncScreenProps {
  loading: boolean;
  /** How much is on the device, from 0 to 1. */
  progress: number;
  /** What the download is doing or waiting for. */
  hint: string;
  onNext: () => void;
  onTerms: () => void;
}

export function SyncScreen({ loading, progress, hint, onNext, onTerms }: SyncScreenProps) {
  // The announcement sits in the cleanup, which belongs to the render in which loading was true,
  // so it is made when loading turns false. A page that opens with loading already false returns
  // no cleanup and announces nothing.
  useEffect(() => {
    if (!loading) return undefined;
    // The button is open from now on.
    return () => tell(strings('continue'));
  }, [loading]);
  // WelcomePage numbers the points by their place in this array, not by the digits in the string
  // keys: 'instructions4' stands third and is shown with a 3.
  const points = [
    { title: strings('instructions1'), description: strings('description1') },
    { title: strings('instructions2'), description: strings('description2') },
    { title: strings('instructions4'), description: strings('description4') },
    { title: strings('instructions3'), description: strings('description3') },
  ];
  // The bar can stand above an open button: with loading false and progress at 0.4, the person may
  // go on and still reads the hint. At 1 the bar goes away.
  const foot = (
    <>
      {progress < 1 && <Progress value={progress} text={hint} />}
      <ActivityButton mainButtonLabel={strings('continue')} loading={loading} disableSave={loading} onSave={onNext} />
    </>
  );
  return (
    <WelcomePage welcome={strings('welcomeTo')} name="Orvanta" points={points} foot={foot}>
      <PressableScale accessibilityRole="link" onPress={onTerms} style={styles.terms}>
        <Text weight="bold" style={styles.termsText}>
          {strings('TermsandConditions')}
        </Text>
      </PressableScale>
    </WelcomePage>
  );
}

function Progress({ value, text }: { value: number; text: string }) {
  // A share of 0.374 gives 37, which serves the label, the width of the fill and the value for
  // screen readers alike. From 0.995 on it rounds to 100, so the bar may read 100 % shortly before
  // progress reaches 1 and removes it.
  const percentage = Math.round(value * 100);
  return (
    <View role="progressbar" aria-valuemin={0} aria-valuemax={100} aria-valuenow={percentage} aria-label={text} style={styles.progress}>
      <View style={styles.line}>
        <Text role="status" style={styles.text}>
          {text}
        </Text>
        <Text weight="semi" style={styles.percentage}>{`${percentage} %`}</Text>
      </View>
      <View style={styles.track}>
        <MovingView style={[styles.fill, { width: `${percentage}%` }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  terms: { ...STYLES.center, minHeight: 44 },
  termsText: { fontSize: THEME.FONT_H6, color: THEME.LINK },
  progress: { gap: 8, paddingVertical: 12, paddingHorizontal: 24, borderTopWidth: 1, borderTopColor: THEME.BORDER },
  line: { ...STYLES.rows, gap: 16 },
  text: { flex: 1, fontSize: THEME.FONT_P, color: THEME.DARK_TEXT },
  percentage: { fontSize: THEME.FONT_P },
  track: { height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: THEME.LIGHT_BLUE },
  fill: { height: 4, borderRadius: 2, backgroundColor: THEME.LINK, ...moving(250, 'width') },
});
