/*
 * Draws a back and a next button around a counter, a progress line and the name of the present
 * step, and separately offers a context and a hook with which screens can share the state of a
 * step bar. The bar itself works from its props alone and reads nothing from that context. A
 * change of `index` or of the number of steps gives the line a new share of the track, which
 * starts the animation.
 */
import { createContext, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { Glyph } from '@/shared/ui/Glyph';
import { IconButton } from '@/shared/ui/IconButton';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';

/** The height of the bar with room for a button. */
export const STEP_BAR_HEIGHT = 130;

const RESTING = { index: 0, status: 'none', visible: false, disableNext: false, disableBack: false, disableThird: false };

type StepBarState = typeof RESTING;

/**
 * Without a provider above, readers get the resting state and a `change` that does nothing.
 */
export const BottomStepBarContext = createContext<StepBarState & { change: (changes: Partial<StepBarState>) => void }>({ ...RESTING, change: () => {} });

/** The state that a tree of screens shares through the context above. */
export function useBottomStepBarHook() {
  const [state, setState] = useState(RESTING);
  // Merges into the latest state, so changes in a row add up: `visible: true` and then
  // `disableNext: true` leave both set.
  return { ...state, change: (changes: Partial<StepBarState>) => setState((former) => ({ ...former, ...changes })) };
}

interface BottomStepBarProps {
  steps: readonly { label: TextKey; icon: string }[];
  index: number;
  onBack: () => void;
  onNext: () => void;
  disableBack?: boolean;
  disableNext?: boolean;
}

/** A step bar whose line springs to the next step and then names it. */
export function BottomStepBar({ steps, index, onBack, onNext, disableBack, disableNext }: BottomStepBarProps) {
  // A percentage that counts the present step as reached: with 4 steps, index 0 fills 25 and index
  // 3 fills 100.
  const share = ((index + 1) * 100) / steps.length;
  const [width] = useState(() => new Animated.Value(share));
  const [tip] = useState(() => new Animated.Value(1));
  const step = steps[index];

  // The name fades out in 50 ms, the line springs, then the name fades in over 100 ms. The native
  // driver can't animate a width, so it stays off. The cleanup stops a running sequence before a
  // quick second step starts another on the same values.
  useEffect(() => {
    const move = Animated.sequence([
      Animated.timing(tip, { toValue: 0, duration: 50, useNativeDriver: false }),
      Animated.spring(width, { toValue: share, stiffness: 150, damping: 15, mass: 0.5, useNativeDriver: false }),
      Animated.timing(tip, { toValue: 1, duration: 100, useNativeDriver: false }),
    ]);
    move.start();
    return () => move.stop();
  }, [share, tip, width]);

  return (
    <View style={styles.bar}>
      <IconButton icon="chevron-back" label={strings('GoBack')} color={THEME.LINK} disabled={disableBack || index === 0} onPress={onBack} />
      <View style={STYLES.flx1}>
        <Text weight="semi" style={styles.counter}>{`${index + 1} / ${steps.length}`}</Text>
        <View style={styles.track}>
          <Animated.View style={[styles.fill, { width: width.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'] }) }]} />
        </View>
        {step && (
          <Animated.View style={[styles.tip, { opacity: tip }]}>
            <Glyph name={step.icon} size={16} color={THEME.PRIMARY} />
            <Text style={styles.name}>{strings(step.label)}</Text>
          </Animated.View>
        )}
      </View>
      <IconButton icon="chevron-forward" label={strings('next')} color={THEME.LINK} disabled={disableNext || index === steps.length - 1} onPress={onNext} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { ...STYLES.rows, padding: 8, borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR, backgroundColor: THEME.WHITE },
  counter: { fontSize: THEME.FONT_P, color: THEME.LINK, textAlign: 'center' },
  track: { height: 3, borderRadius: 2, backgroundColor: THEME.BORDER_COLOR, overflow: 'hidden' },
  fill: { height: 3, borderRadius: 2, backgroundColor: THEME.LINK },
  tip: { ...STYLES.rows, gap: 4, justifyContent: 'center' },
  name: { fontSize: THEME.FONT_P, color: THEME.PRIMARY },
});
