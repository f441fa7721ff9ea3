import { AndroidHaptics, impactAsync, ImpactFeedbackStyle, performAndroidHapticsAsync } from 'expo-haptics';
import { Platform, Vibration } from 'react-native';

/** A light tap. Android's own feedback keeps to the system setting and vibrates where there is no engine for it. */
export function impactLight(): void {
  const tap = Platform.OS === 'android' ? performAndroidHapticsAsync(AndroidHaptics.Virtual_Key) : impactAsync(ImpactFeedbackStyle.Light);
  tap.catch(() => {});
}

export const vibrate = (milliseconds: number): void => Vibration.vibrate(milliseconds);
