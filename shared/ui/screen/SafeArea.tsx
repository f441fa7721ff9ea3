import { StyleSheet, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type SafeAreaEdges, spacingWithInsets } from './insets';

interface SafeAreaProps extends ViewProps {
  edges?: SafeAreaEdges;
  /** Whether the insets go to the paddings or to the margins. */
  mode?: 'padding' | 'margin';
}

/** A view that keeps its content clear of notches, status bar and home indicator. */
export function SafeArea({ edges, mode = 'padding', style, ...rest }: SafeAreaProps) {
  const insets = useSafeAreaInsets();
  const own = StyleSheet.flatten(style) ?? {};
  return <View {...rest} style={[own, spacingWithInsets(mode, { ...own }, edges, insets)]} />;
}
