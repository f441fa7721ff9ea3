import { AndroidHaptics, impactAsync, ImpactFeedbackStyle, performAndroidHapticsAsync } from 'expo-haptics';
import { Platform, Vibration } from 'react-native';

/** Feels like a light tap. Android's own feedback respects the person's system setting, and vibrates on phones that can't do a tap. */
export function impactLight(): void {
  const tap = Platform.OS === 'android' ? performAndroidHapticsAsync(AndroidHaptics.Virtual_Key) : impactAsync(ImpactFeedbackStyle.Light);
  tap.catch(() => {});
}

export const vibrate = (milliseconds: number): void => Vibration.vibrate(milliseconds);
