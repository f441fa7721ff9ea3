import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { STYLES } from '@/shared/ui/theme/styles';
import { KeyboardProvider, KeyboardSpace } from './keyboard';

/** A screen with a `ScrollForm`. What stands below that, its button above all, is lifted over the keyboard. */
export const KeyboardPage = ({ children }: PropsWithChildren) => (
  <KeyboardProvider>
    <View style={STYLES.containerNewBg}>
      {children}
      <KeyboardSpace />
    </View>
  </KeyboardProvider>
);
