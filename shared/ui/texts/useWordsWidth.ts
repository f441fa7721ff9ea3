import { Platform, useWindowDimensions, type ViewStyle } from 'react-native';

/** In points: the room beside a box that fills the window. The next box is visible there, and shows that the row continues. */
const BESIDE = 48;

/** The width of a box in a row that scrolls sideways. With large texts the box is wider, so that no word is broken. */
export function useWordsWidth(width: number): Pick<ViewStyle, 'width' | 'minWidth'> {
  const { fontScale, width: window } = useWindowDimensions();
  // Browsers don't tell how large their texts are, but can make a box as wide as its longest word.
  if (Platform.OS === 'web') return { width, minWidth: 'min-content' as 'auto' };
  return { width: Math.min(width * fontScale, Math.max(width, window - BESIDE)) };
}
