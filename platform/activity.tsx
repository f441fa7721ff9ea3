import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ActivityRootProps } from './activity.types';

/** Tells whenever somebody touches or types anything that is written inside it, wherever that is drawn. */
export const ActivityRoot = ({ onActivity, children }: PropsWithChildren<ActivityRootProps>) => (
  <View
    style={styles.root}
    onStartShouldSetResponderCapture={() => {
      onActivity();
      return false;
    }}
    // Every text field reports its changes upwards; the types don't know it.
    {...{ onChangeCapture: onActivity }}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ root: { flex: 1 } });
