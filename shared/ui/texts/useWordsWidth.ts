import { Platform, useWindowDimensions, type ViewStyle } from 'react-native';

/** What stays free beside a box that fills the window: the next one shows that the row goes on. */
const BESIDE = 48;

/** The width of a box in a row that scrolls sideways. It grows with large texts, so that no word is broken. */
export function useWordsWidth(width: number): Pick<ViewStyle, 'width' | 'minWidth'> {
  const { fontScale, width: window } = useWindowDimensions();
  // Browsers don't tell how large their texts are, but ask the longest word.
  if (Platform.OS === 'web') return { width, minWidth: 'min-content' as 'auto' };
  return { width: Math.min(width * fontScale, Math.max(width, window - BESIDE)) };
}
