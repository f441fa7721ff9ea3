import { StyleSheet, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type SafeAreaEdges, spacingWithInsets } from './insets';

interface SafeAreaProps extends ViewProps {
  edges?: SafeAreaEdges;
  /** Whether the insets are added to the paddings or to the margins. */
  mode?: 'padding' | 'margin';
}

/** A view whose content isn't covered by notches, the status bar or the home indicator. */
export function SafeArea({ edges, mode = 'padding', style, ...rest }: SafeAreaProps) {
  const insets = useSafeAreaInsets();
  const own = StyleSheet.flatten(style) ?? {};
  return <View {...rest} style={[own, spacingWithInsets(mode, { ...own }, edges, insets)]} />;
}
