import type { PropsWithChildren } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { getEdition } from '@/shared/edition';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { moving, MovingView } from '@/shared/ui/motion/moving';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { toKhmerDigits } from '@/shared/utilities/khmerDigits';

/** The height of a bar that lies over the foot of the page and has room for a button. */
const STEP_BAR_HEIGHT = 130;

export interface StepBarProps {
  /** The number of the step, counted from 0. */
  index: number;
  onBack?: () => void;
  onNext?: () => void;
  disableBack?: boolean;
  /** Whether the form is busy or can't continue. */
  disableNext?: boolean;
  color?: string;
  /** Puts the bar below the page's content instead of over its foot. */
  isNotAbsolute?: boolean;
  /** Makes a bar over the page's foot `STEP_BAR_HEIGHT` high. */
  allowSave?: boolean;
  styles?: StyleProp<ViewStyle>;
}

/** The buttons to the previous and the next step. The children between them show how far the form has come. */
export function StepBarFrame({
  index,
  count,
  onBack,
  onNext,
  disableBack,
  disableNext,
  color = THEME.LINK,
  isNotAbsolute,
  allowSave,
  styles: own,
  children,
}: PropsWithChildren<StepBarProps & { count: number }>) {
  const { bottom } = useSafeAreaInsets();
  const isEnd = disableNext || index >= count - 1;
  const overFoot = { height: allowSave ? STEP_BAR_HEIGHT : 80, paddingBottom: Platform.OS === 'android' ? THEME.BODY_HORIZONTAL_ACTION : bottom };
  return (
    <View style={[own, styles.bar, !isNotAbsolute && [styles.floating, overFoot]]}>
      <IconButton
        icon="chevron-back"
        label={strings('previous')}
        size={THEME.FONT_H4}
        color={disableBack || disableNext ? THEME.SUB_TEXT : color}
        disabled={disableBack}
        onPress={onBack}
      />
      <View style={styles.middle}>{children}</View>
      <IconButton
        icon="chevron-forward"
        label={strings('next')}
        size={THEME.FONT_H4}
        color={isEnd ? THEME.SUB_TEXT : color}
        disabled={isEnd}
        onPress={onNext}
      />
    </View>
  );
}

export function Progress({ count, inKhmer, ...bar }: StepBarProps & { count: number; inKhmer?: boolean }) {
  const { index, color = THEME.LINK } = bar;
  const counter = `${index + 1} / ${count}`;
  return (
    <StepBarFrame {...bar} count={count}>
      <View
        role="progressbar"
        aria-label={strings('step')}
        aria-valuemin={0}
        aria-valuemax={count}
        aria-valuenow={index + 1}
        aria-valuetext={counter}
        style={styles.progress}
      >
        <Text weight="semi" aria-live="polite" style={[styles.counter, { color }]}>
          {inKhmer ? toKhmerDigits(counter) : counter}
        </Text>
        <View style={styles.track}>
          <MovingView style={[styles.fill, { width: `${((index + 1) * 100) / count}%`, backgroundColor: color }]} />
        </View>
      </View>
    </StepBarFrame>
  );
}

/** Shows how far the form has come, with buttons to the steps before and after. In the global edition the form decides what the back button of the first step does. */
export function NextStepBar({ length, ...bar }: StepBarProps & { length?: number }) {
  const { language } = useHookLanguage();
  const isGlobal = getEdition() === 'global';
  return <Progress {...bar} count={length || 1} inKhmer={isGlobal && language === 'kh'} disableBack={bar.disableBack || (!isGlobal && bar.index === 0)} />;
}

const styles = StyleSheet.create({
  bar: { ...STYLES.rows, paddingHorizontal: 8, paddingVertical: 4, borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR, backgroundColor: THEME.WHITE },
  floating: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  middle: { flex: 1 },
  progress: { gap: 4 },
  counter: { fontSize: THEME.FONT_P, textAlign: 'center' },
  track: { height: 3, borderRadius: 2, backgroundColor: THEME.BORDER_COLOR, overflow: 'hidden' },
  fill: { height: 3, borderRadius: 2, ...moving(250, 'width') },
});
