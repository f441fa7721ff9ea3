/*
 * Holds the state of a step bar for several screens and draws two kinds of bar. The hook makes the
 * state and its setters, and a provider of the context can hand them to the screens below it.
 * Neither bar reads that context: both take their position and disabled buttons from props, so the
 * caller must pass these on.
 */
import { createContext, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { GlyphName } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { Progress, StepBarFrame, type StepBarProps } from '@/app/modules/form/frame/StepBar';

interface NamedStep {
  label: TextKey;
  icon: GlyphName;
}

interface StepBarState {
  index: number;
  status: string;
  visible: boolean;
  currentStep: NamedStep | null;
  disableNext: boolean;
  disableBack: boolean;
  disableThird: boolean;
}

/**
 * Both the context's default and the hook's first state.
 */
const RESTING: StepBarState = { index: 0, status: 'none', visible: false, currentStep: null, disableNext: false, disableBack: false, disableThird: false };

/**
 * Each setter passes on only the field that it changes, so `change` must merge it into the rest
 * and not replace the state.
 */
const settersOf = (change: (changes: Partial<StepBarState>) => void) => ({
  setIndex: (index: number) => change({ index }),
  setStatus: (status: string) => change({ status }),
  setVisible: (visible: boolean) => change({ visible }),
  setCurrentStep: (currentStep: NamedStep | null) => change({ currentStep }),
  setDisableNext: (disableNext: boolean) => change({ disableNext }),
  setDisableBack: (disableBack: boolean) => change({ disableBack }),
  setDisableThird: (disableThird: boolean) => change({ disableThird }),
});

/**
 * Without a provider, a screen reads the resting state, and its setters do nothing.
 */
export const BottomStepBarContext = createContext({ ...RESTING, ...settersOf(() => {}) });

/** The state that several screens share through the context above. */
export function useBottomStepBarHook() {
  const [state, setState] = useState(RESTING);
  // Merges into the former state, not the one from this render, so `setIndex(2)` and
  // `setVisible(true)` in one handler both take effect. The setters are new at each render; an
  // effect that depends on one would run every time.
  return { ...state, ...settersOf((changes) => setState((former) => ({ ...former, ...changes }))) };
}

/** Shows how far the form has come, with buttons to the steps before and after. The first step has no back button. */
export const StepBar = ({ steps, ...bar }: StepBarProps & { steps: readonly unknown[] }) => (
  <Progress {...bar} count={steps.length || 1} disableBack={bar.disableBack || bar.index === 0} />
);

/** Called with whether the form has moved to another step. */
type Done = (hasMoved: boolean) => void;

interface BottomStepBarProps extends Omit<StepBarProps, 'onBack' | 'onNext' | 'color'> {
  steps: readonly NamedStep[];
  onBack?: (done: Done) => void;
  onNext?: (done: Done) => void;
  /** Shows the name of the step at the end of the line. */
  showIcon?: boolean;
}

/**
 * Handed to `onBack` and `onNext`, but it ignores the answer. The line moves only when the caller
 * changes `index` or the number of steps.
 */
const done = () => {};

/** A step bar whose line moves to the next step with a spring, and then shows the step's name. */
export function BottomStepBar({ steps, onBack, onNext, showIcon, ...bar }: BottomStepBarProps) {
  const { index, disableBack } = bar;
  // The filled part of the line in percent, counting the current step: with four steps, index 0
  // gives 25 and index 3 gives 100. There must be at least one step, as the count is the divisor.
  const share = ((index + 1) * 100) / steps.length;
  // Created once and kept across renders. Starting at the current share means that the line is
  // already in place when the bar first appears.
  const [width] = useState(() => new Animated.Value(share));
  const [tip] = useState(() => new Animated.Value(1));
  // Undefined when `index` lies outside the steps; the tip with icon and name is then left out.
  const step = steps[index];

  useEffect(() => {
    // The name fades out, the line springs to its new share, and the name fades in again. The
    // native driver is off because it can't animate a width.
    const move = Animated.sequence([
      Animated.timing(tip, { toValue: 0, duration: 50, useNativeDriver: false }),
      Animated.spring(width, { toValue: share, stiffness: 150, damping: 15, mass: 0.5, useNativeDriver: false }),
      Animated.timing(tip, { toValue: 1, duration: 100, useNativeDriver: false }),
    ]);
    move.start();
    // Stops a move that is still running when the next step comes, so that two sequences don't
    // drive the same values.
    return () => move.stop();
  }, [share, tip, width]);

  // The tip also shrinks a little as it fades: at 0.5 it has 0.9 of its height.
  const scaleY = tip.interpolate({ inputRange: [0, 1], outputRange: [0.8, 1] });
  return (
    <StepBarFrame {...bar} count={steps.length} disableBack={disableBack || index === 0} onBack={() => onBack?.(done)} onNext={() => onNext?.(done)}>
      <Text weight="semi" style={styles.counter}>{`${index + 1} / ${steps.length}`}</Text>
      <View style={styles.track}>
        <Animated.View style={[styles.fill, { width: width.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'] }) }]}>
          {showIcon && step && (
            <Animated.View style={[styles.tip, { opacity: tip, transform: [{ scaleY }] }]}>
              <View style={styles.badge}>
                <Glyph name={step.icon} size={THEME.FONT_H5} color={THEME.WHITE} />
              </View>
              <Text numberOfLines={1} style={styles.name}>
                {strings(step.label)}
              </Text>
            </Animated.View>
          )}
        </Animated.View>
      </View>
    </StepBarFrame>
  );
}

const styles = StyleSheet.create({
  counter: { fontSize: THEME.FONT_P, color: THEME.LINK, textAlign: 'center' },
  track: { height: 3, borderRadius: 2, backgroundColor: THEME.BORDER_COLOR },
  fill: { height: 3, borderRadius: 2, backgroundColor: THEME.LINK },
  tip: { position: 'absolute', top: 0, right: -10, alignItems: 'flex-end' },
  badge: { width: 25, height: 25, borderRadius: 13, backgroundColor: THEME.PRIMARY, ...STYLES.center },
  name: { fontSize: THEME.FONT_P, color: THEME.PRIMARY },
});
