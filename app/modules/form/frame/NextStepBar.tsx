/*
 * Draws a counter and a progress line between a back and a next button, and leaves the step itself
 * to the caller. `index` and `length` decide the counter, the width of the line and whether the
 * next button is blocked; presses only call `onBack` and `onNext`.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { IconButton } from '@/shared/ui/IconButton';
import { moving, MovingView } from '@/shared/ui/motion/moving';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import { toKhmerDigits } from '@/shared/utilities/khmerDigits';

interface NextStepBarProps {
  /** The place of the step, from 0, among so many. */
  index: number;
  length: number;
  onBack: () => void;
  onNext: () => void;
  disableBack?: boolean;
  disableNext?: boolean;
  color?: string;
}

/** Shows how far the form has come, and leads to the steps beside. */
export function NextStepBar({ index, length, onBack, onNext, disableBack, disableNext, color = THEME.LINK }: NextStepBarProps) {
  const { language } = useHookLanguage();
  // A length of 0 counts as 1, which keeps the width below from dividing by zero: index 0 then
  // shows 1 / 1 and a full line.
  const count = Math.max(1, length);
  // `aria-valuetext` keeps this form, while the visible counter changes to Khmer digits when the
  // language is `kh`.
  const counter = `${index + 1} / ${count}`;
  // With 4 steps, index 3 is the last. Only this end is blocked here: on the first step the back
  // button stays active unless the caller sets `disableBack`.
  const isLast = index >= count - 1;
  return (
    <View style={styles.bar}>
      <IconButton icon="chevron-back" label={strings('GoBack')} size={THEME.FONT_H4} color={disableBack ? THEME.SUB_TEXT : color} disabled={disableBack} onPress={onBack} />
      <View role="progressbar" aria-valuemin={0} aria-valuemax={count} aria-valuenow={index + 1} aria-valuetext={counter} style={styles.middle}>
        <Text weight="semi" aria-live="polite" style={[styles.counter, { color }]}>
          {language === 'kh' ? toKhmerDigits(counter) : counter}
        </Text>
        <View style={styles.track}>
          <MovingView style={[styles.fill, { width: `${((index + 1) * 100) / count}%`, backgroundColor: color }]} />
        </View>
      </View>
      <IconButton
        icon="chevron-forward"
        label={strings('next')}
        size={THEME.FONT_H4}
        color={disableNext || isLast ? THEME.SUB_TEXT : color}
        disabled={disableNext || isLast}
        onPress={onNext}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { ...STYLES.rows, paddingHorizontal: 8, paddingVertical: 4, borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR, backgroundColor: THEME.WHITE },
  middle: { flex: 1, gap: 4 },
  counter: { fontSize: THEME.FONT_P, textAlign: 'center' },
  track: { height: 3, borderRadius: 2, backgroundColor: THEME.BORDER_COLOR, overflow: 'hidden' },
  fill: { height: 3, borderRadius: 2, ...moving(250, 'width') },
});
