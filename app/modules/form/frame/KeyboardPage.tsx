import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { STYLES } from '@/shared/ui/theme/styles';
import { KeyboardProvider, KeyboardSpace } from './keyboard';

/** A screen with a `ScrollForm`. The parts below the `ScrollForm`, such as its button, move up with the keyboard. */
export const KeyboardPage = ({ children }: PropsWithChildren) => (
  <KeyboardProvider>
    <View style={STYLES.containerNewBg}>
      {children}
      <KeyboardSpace />
    </View>
  </KeyboardProvider>
);
